#pragma once

#include <QByteArray>
#include <QList>
#include <QString>

#include <functional>

/// A file that the student picked or photographed for upload.
struct PickedFile
{
    QString name;
    /// Without the dot.
    QString extension;
    QByteArray base64;
    qint64 size = 0;
};

/// The platform's way to pick files. At most one of the two callbacks runs, and none when the student
/// cancels.
class IFileChooser
{
public:
    using Result = std::function<void(const QList<PickedFile> &files)>;
    /// The text is null when the student refused the permission.
    using Error = std::function<void(const QString &error)>;

    virtual ~IFileChooser() = default;

    /// False when the platform cannot choose files; then no callback runs.
    virtual bool choose(const QString &type, const QString &title, Result result, Error error) = 0;
};
