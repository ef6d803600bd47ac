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
    /// Empty for a file that is longer than the asker takes.
    QByteArray base64;
    qint64 size = 0;

    /// Known before the file has been read.
    qint64 base64Length() const { return (size + 2) / 3 * 4; }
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

    /// Files that are longer than that in Base64 are not read. False when the platform cannot choose files;
    /// then no callback runs.
    virtual bool choose(const QString &type, const QString &title, qint64 mostLength, Result result,
                        Error error) = 0;
};
