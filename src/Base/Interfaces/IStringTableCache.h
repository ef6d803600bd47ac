#pragma once

#include <QStringList>

#include <pugixml.hpp>

/// Keeps the newest string table of each language and loads it into the container.
class IStringTableCache
{
public:
    virtual ~IStringTableCache() = default;

    /// The device's languages as two upper-case letters, the preferred one first.
    virtual QStringList systemLanguageKeys() const = 0;

    /// What every request that loads the student data tells the service of the tables here: the text of a
    /// "CachedStringTable" with one "Language" for each.
    virtual QString cacheStatus() const = 0;

    /// Loads the tables with which the app starts.
    virtual void initialize() = 0;

    /// Offers a table of the service. The container has it from the next load of its language on.
    virtual void cacheStringTable(const pugi::xml_node &table) = 0;

    virtual void loadStringTables(const QStringList &languageKeys) = 0;
};
