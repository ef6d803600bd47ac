#include "FileUtil.h"

#include "Log4Flex.h"

#include <QCoreApplication>
#include <QDir>
#include <QFile>
#include <QFileInfo>
#include <QRegularExpression>
#include <QSaveFile>
#include <QStandardPaths>
#include <QStorageInfo>
#include <QUrl>

#include <array>
#include <limits>

using namespace Qt::StringLiterals;

namespace {

constexpr QFileDevice::Permissions OwnerOnly = QFileDevice::ReadOwner | QFileDevice::WriteOwner;

QString s_applicationDirectory;
QString s_applicationStorageDirectory;

bool fail(const QString &action, const QString &path, const QString &reason)
{
    Log4Flex::error(u"Unhandled error: %1 '%2': %3"_s.arg(action, path, reason));
    return false;
}

} // namespace

QString FileUtil::applicationDirectory()
{
    return s_applicationDirectory.isNull() ? QCoreApplication::applicationDirPath() : s_applicationDirectory;
}

void FileUtil::setApplicationDirectory(const QString &path)
{
    s_applicationDirectory = path;
}

QString FileUtil::applicationStorageDirectory()
{
    return s_applicationStorageDirectory.isNull()
               ? QStandardPaths::writableLocation(QStandardPaths::AppDataLocation)
               : s_applicationStorageDirectory;
}

void FileUtil::setApplicationStorageDirectory(const QString &path)
{
    s_applicationStorageDirectory = path;
}

void FileUtil::nameApplication(const QString &name)
{
    const auto folders = [] {
        return std::array{QStandardPaths::writableLocation(QStandardPaths::AppDataLocation),
                          QStandardPaths::writableLocation(QStandardPaths::CacheLocation)};
    };
    // The name of the program's file before it could be installed, which has another one then.
    QCoreApplication::setApplicationName(u"app"_s);
    const auto earlier = folders();
    QCoreApplication::setApplicationName(name);
    const auto current = folders();
    // Others may be called the same.
    if (!QFileInfo::exists(join(earlier[0], {u"stores"_s})))
        return;
    for (size_t i = 0; i < current.size(); ++i) {
        if (current[i] == earlier[i] || !QFileInfo::exists(earlier[i]))
            continue;
        // An empty folder is in the way; one that is in use belongs to whoever else had the earlier name.
        QDir().rmdir(current[i]);
        if (QFileInfo::exists(current[i]) || QDir().rename(earlier[i], current[i]))
            continue;
        fail(u"moving"_s, earlier[i], u"it stays where it is"_s);
        if (i == 0)
            s_applicationStorageDirectory = earlier[i];
    }
}

QString FileUtil::join(const QString &folder, const QStringList &names)
{
    QString path = QDir::cleanPath(folder);
    for (const QString &name : names) {
        const QString inside = path.endsWith(u'/') ? path : path + u'/';
        path = QDir::cleanPath(inside + QDir::fromNativeSeparators(name));
        if (!path.startsWith(inside) || path == inside) {
            fail(u"refused name"_s, name, u"it leaves its folder"_s);
            return {};
        }
    }
    return path;
}

QString FileUtil::find(const QStringList &names)
{
    const QString shipped = join(applicationDirectory(), names);
    return QFileInfo(shipped).isFile() ? shipped : join(applicationStorageDirectory(), names);
}

QString FileUtil::extensionOf(const QString &address)
{
    static const QRegularExpression ending(u"\\.[A-Za-z0-9]+$"_s);
    return ending.match(QUrl(address).fileName()).captured();
}

QByteArray FileUtil::read(const QString &path)
{
    QFile file(path);
    if (!file.exists())
        return {};
    if (!file.open(QIODevice::ReadOnly)) {
        fail(u"reading"_s, path, file.errorString());
        return {};
    }
    const QByteArray bytes = file.readAll();
    if (file.error() != QFileDevice::NoError) {
        fail(u"reading"_s, path, file.errorString());
        return {};
    }
    return bytes;
}

bool FileUtil::replace(const QString &path, const QByteArray &bytes)
{
    if (!createFolderOf(path))
        return false;
    QSaveFile file(path);
    // commit() does not look back at failed writes: after one it would put an empty file in place of the old.
    if (!file.open(QIODevice::WriteOnly) || !file.setPermissions(OwnerOnly) ||
        file.write(bytes) != bytes.size() || !file.flush()) {
        const QString reason = file.errorString();
        file.cancelWriting();
        return fail(u"writing"_s, path, reason);
    }
    return file.commit() || fail(u"writing"_s, path, file.errorString());
}

bool FileUtil::append(const QString &path, const QByteArray &bytes)
{
    QFile file(path);
    return (file.open(QIODevice::Append | QIODevice::Unbuffered) && file.setPermissions(OwnerOnly) &&
            file.write(bytes) == bytes.size()) ||
           fail(u"writing"_s, path, file.errorString());
}

bool FileUtil::createFolderOf(const QString &path)
{
    // A refused name arrives here as an empty path.
    if (path.isEmpty())
        return false;
    const QString folder = QFileInfo(path).path();
    return QDir().mkpath(folder) || fail(u"creating"_s, folder, u"no folder"_s);
}

QStringList FileUtil::list(const QString &folder, const QString &ending)
{
    return folder.isEmpty() ? QStringList()
                            : QDir(folder).entryList({u'*' + ending}, QDir::Files, QDir::Name);
}

bool FileUtil::remove(const QString &path)
{
    const QFileInfo info(path);
    if (path.isEmpty() || !(info.exists() || info.isSymLink()))
        return true;
    const bool isFolder = info.isDir() && !info.isSymLink();
    return (isFolder ? QDir(path).removeRecursively() : QFile::remove(path)) ||
           fail(u"removing"_s, path, u"something is left"_s);
}

qint64 FileUtil::spaceAvailable()
{
    // The folder itself may not exist before the first file is written.
    QDir folder(applicationStorageDirectory());
    while (!folder.exists() && !folder.isRoot())
        folder.setPath(QFileInfo(folder.absolutePath()).path());
    // Some systems do not tell. A file that finds no room fails by itself.
    const QStorageInfo storage(folder);
    return storage.bytesTotal() > 0 ? storage.bytesAvailable() : std::numeric_limits<qint64>::max();
}
