#pragma once

#include <QObject>
#include <QPointer>

#include "IFileChooser.h"

/// The system's dialog for files, or Qt's own where the system has none.
class FileChooser : public QObject, public IFileChooser
{
    Q_OBJECT

public:
    using QObject::QObject;

    bool choose(const QString &type, const QString &title, qint64 mostLength, Result result,
                Error error) override;

    /// Reads them while the app goes on. A long file takes a while.
    void read(const QList<QUrl> &files, qint64 mostLength, const Result &result, const Error &error);

private:
    Q_SLOT void onAccepted();

    QPointer<QObject> m_dialog;
    std::function<void()> m_read;
};
