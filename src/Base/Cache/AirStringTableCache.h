#pragma once

#include "StringTableCache.h"

/// Keeps the service's string tables on the device as well.
class AirStringTableCache : public StringTableCache
{
public:
    /// The folder lies in application storage.
    AirStringTableCache(const QString &folder, const StringTableSymbols &symbols, bool isOverride);

    QStringList systemLanguageKeys() const override;
    void cacheStringTable(const pugi::xml_node &table) override;

private:
    QString m_path;
};
