#pragma once

#include <QObject>

/// One student's time on this device. Whatever is kept for him, in memory or as a file, goes with its end.
/// What the service has yet to get stays: it waits for his next log-in.
class StudentTime : public QObject
{
    Q_OBJECT

public:
    static StudentTime &instance();

    /// A log-off ends it, and so does each log-in but that of the student who has stayed logged in: the app
    /// may have been killed before a log-off.
    void end();

    /// Tells this time from all others, also after a restart.
    QString key();

signals:
    void ended();

private:
    using QObject::QObject;

    QString m_key;
};
