#pragma once

#include <QHash>

#include "IStringTableCache.h"
#include "StringTableSymbols.h"

/// Serves the string tables that ship with the app, and newer ones of the service until the app ends.
class StringTableCache : public IStringTableCache
{
public:
    StringTableCache(const StringTableSymbols &symbols, bool isOverride);

    QStringList systemLanguageKeys() const override;
    QString cacheStatus() const override;
    void initialize() override;
    void cacheStringTable(const pugi::xml_node &table) override;
    void loadStringTables(const QStringList &languageKeys) override;

protected:
    /// Takes the table unless the one here is as new.
    bool accept(const pugi::xml_node &table);

private:
    bool loadStringTable(const QString &languageKey);

    StringTableSymbols m_symbols;
    bool m_isOverride;
    /// The newest version that is here, by language, in the order in which the service is told.
    QList<StringTableVersion> m_versions;
    QHash<QString, QByteArray> m_stringTableMap;
};
