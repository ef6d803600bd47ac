#pragma once

#include <QObject>

/// What the student has done and the service does not have yet waits on the device, each kind by itself. This
/// sends all of it as soon as the service can be reached: whenever it has carried out any request.
class Backlog : public QObject
{
    Q_OBJECT

public:
    static Backlog &instance();

    /// Once, when the app starts.
    void startup();

private:
    Backlog() = default;
    void send(bool withAnswers);

    /// An exam was not to be disturbed.
    bool m_isDue = false;
};
