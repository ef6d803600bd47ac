#pragma once

#include <QByteArray>
#include <QString>
#include <QStringList>

/// The app's files: read whole, replaced in one step, and never outside the folder they belong to.
/// Failures are logged here.
class FileUtil
{
public:
    /// The read-only folder with the files that ship with the app.
    static QString applicationDirectory();
    static void setApplicationDirectory(const QString &path);

    /// The folder for everything the app keeps on the device.
    static QString applicationStorageDirectory();
    static void setApplicationStorageDirectory(const QString &path);

    /// Names the program, and with it the folders where it keeps everything. What lies there under its
    /// earlier name moves along. Whoever has read a file before knows the wrong folder.
    static void nameApplication(const QString &name);

    /// Joins names that may come from outside to a folder. Null when one of them is empty or leaves the
    /// folder that the names before it lead to.
    static QString join(const QString &folder, const QStringList &names);

    /// The file of these names that ships with the app, else the one in application storage, which need not
    /// exist. Null when the names are refused.
    static QString find(const QStringList &names);

    /// The ending, with its dot, of the file that an address names: letters and digits only, or nothing.
    static QString extensionOf(const QString &address);

    /// The whole file; null when it is missing, empty or cannot be read.
    static QByteArray read(const QString &path);

    /// Puts the bytes in the place of the file, missing folders included. After a failure the old file is
    /// still there, whole.
    static bool replace(const QString &path, const QByteArray &bytes);

    /// Adds the bytes to the end of the file. They survive the app, but the system may write them to the disk
    /// some seconds later. After a failure some of them may be there.
    static bool append(const QString &path, const QByteArray &bytes);

    /// Creates the folder of a file.
    static bool createFolderOf(const QString &path);

    /// Names of the folder's files with this ending, sorted. Left-overs of an interrupted replace end
    /// otherwise.
    static QStringList list(const QString &folder, const QString &ending);

    /// Removes a file, or a folder with all that it holds; true when nothing is left there.
    static bool remove(const QString &path);

    /// Free bytes for files in application storage; more than anybody needs where the system does not tell.
    static qint64 spaceAvailable();
};
