#include "StringTableCache.h"

#include "ConfigContainer.h"
#include "Edition.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "Xml.h"

#include <QLocale>

#include <algorithm>

using namespace Qt::StringLiterals;

StringTableCache::StringTableCache(const StringTableSymbols &symbols, bool isOverride)
    : m_symbols(symbols), m_isOverride(isOverride), m_versions(symbols.versions())
{
}

QStringList StringTableCache::systemLanguageKeys() const
{
    return {QLocale::system().name().left(2).toUpper()};
}

QString StringTableCache::cacheStatus() const
{
    pugi::xml_document document;
    pugi::xml_node status = document.append_child("CachedStringTable");
    for (const StringTableVersion &version : m_versions) {
        pugi::xml_node language = status.append_child("Language");
        Xml::setAttribute(language, "LanguageKey", version.languageKey);
        language.append_attribute("QMV") = version.qmv;
        language.append_attribute("Revision") = version.revision;
    }
    return Xml::toString(status);
}

void StringTableCache::initialize()
{
    const QString fallback = StringTableContainer::FALLBACK_LANGUAGE_KEY();
    if (SessionData::edition().multilingual)
        loadStringTables(SessionData::stringTable().allLanguageKeys());
    else
        loadStringTable(fallback);
    if (SessionData::config().euBkfApp())
        return;
    for (const QString &languageKey : systemLanguageKeys()) {
        if (languageKey == fallback || loadStringTable(languageKey))
            return;
    }
}

void StringTableCache::loadStringTables(const QStringList &languageKeys)
{
    for (const QString &languageKey : languageKeys)
        loadStringTable(languageKey);
}

bool StringTableCache::loadStringTable(const QString &languageKey)
{
    // The service may not know the newest texts of the app: its table lies over the one that ships with it.
    bool found = false;
    for (const QByteArray &table :
         {m_symbols.getStringTable(languageKey), m_stringTableMap.value(languageKey)}) {
        if (table.isNull())
            continue;
        found = true;
        if (m_isOverride)
            SessionData::stringTable().loadOverrideFromXML(languageKey, table);
        else
            SessionData::stringTable().loadFromXML(languageKey, table);
    }
    return found;
}

void StringTableCache::cacheStringTable(const pugi::xml_node &table)
{
    accept(table);
}

bool StringTableCache::accept(const pugi::xml_node &table)
{
    const QString languageKey = Xml::text(table, "LanguageKey");
    const double qmv = Xml::number(table, "QMV");
    const double revision = Xml::number(table, "Revision");
    auto known = std::find_if(m_versions.begin(), m_versions.end(),
                              [&](const auto &version) { return version.languageKey == languageKey; });
    if (known == m_versions.end())
        known = m_versions.insert(known, {languageKey});
    else if (qmv < known->qmv || (qmv == known->qmv && revision <= known->revision))
        return false;
    known->qmv = Xml::integer(table, "QMV");
    known->revision = Xml::integer(table, "Revision");
    m_stringTableMap.insert(languageKey, Xml::toBytes(table));
    return true;
}
