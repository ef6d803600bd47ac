#include "AirStringTableCache.h"

#include "FileUtil.h"
#include "Log4Flex.h"
#include "Xml.h"

#include <QLocale>

using namespace Qt::StringLiterals;

namespace {
constexpr QLatin1String FileEnding = ".xml"_L1;
}

AirStringTableCache::AirStringTableCache(const QString &folder, const StringTableSymbols &symbols,
                                         bool isOverride)
    : StringTableCache(symbols, isOverride),
      m_path(FileUtil::join(FileUtil::applicationStorageDirectory(), {folder}))
{
    for (const QString &name : FileUtil::list(m_path, FileEnding)) {
        pugi::xml_document document;
        if (Xml::parse(document, FileUtil::read(FileUtil::join(m_path, {name}))))
            accept(document.document_element());
        else
            Log4Flex::error(u"The string table '%1' cannot be read"_s.arg(name));
    }
}

QStringList AirStringTableCache::systemLanguageKeys() const
{
    QStringList keys = QLocale::system().uiLanguages();
    // The system's own language "C" is English.
    for (QString &key : keys)
        key = key == "C"_L1 ? u"EN"_s : key.left(2).toUpper();
    return keys;
}

void AirStringTableCache::cacheStringTable(const pugi::xml_node &table)
{
    if (!accept(table))
        return;
    const QString name = u"StringTable_"_s + Xml::text(table, "LanguageKey") + FileEnding;
    FileUtil::replace(FileUtil::join(m_path, {name}), Xml::toBytes(table));
}
