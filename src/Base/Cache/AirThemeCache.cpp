#include "AirThemeCache.h"

#include "FileUtil.h"

#include <QFileInfo>

using namespace Qt::StringLiterals;

namespace {

QString themePath(const QString &name)
{
    // Its files are named without the umlaut.
    const QString fileName = name == u"Grün"_s ? u"Gruen"_s : name;
    return FileUtil::join(FileUtil::applicationDirectory(), {u"themes"_s, fileName, fileName + u".xml"_s});
}

} // namespace

bool AirThemeCache::isThemeCached(const QString &name)
{
    return QFileInfo(themePath(name)).isFile();
}

QUrl AirThemeCache::getThemePath(const QString &name)
{
    const QString path = themePath(name);
    return path.isNull() ? QUrl() : QUrl::fromLocalFile(path);
}
