#pragma once

#include <QHash>
#include <QLocale>
#include <QStringList>

#include <pugixml.hpp>

#include "DelayedActionCollector.h"
#include "IStringTable.h"
#include "IStringTableCache.h"

/// All texts of the app, by key and language. Override tables hold what an edition or a product words
/// differently. Whoever shows a text reads it again on change().
class StringTableContainer : public DelayedActionCollector, public IStringTable
{
    Q_OBJECT

public:
    // Language keys are the service's own; several are no ISO codes.
    static inline const QString ARABIC_LANGUAGE_KEY = QStringLiteral("AR");
    static inline const QString URDU_LANGUAGE_KEY = QStringLiteral("UR");

    using DelayedActionCollector::DelayedActionCollector;

    /// Merges one table into those of its language.
    void loadFromXML(const pugi::xml_node &table);
    void loadOverrideFromXML(const pugi::xml_node &table);
    /// Forgets all tables; loads them again from the caches when asked to.
    void cleanup(bool reload);
    bool isLoaded() const { return !m_languageKeys.isEmpty(); }

    IStringTableCache *stringTableCache() const { return m_stringTableCache; }
    void setStringTableCache(IStringTableCache *cache) { m_stringTableCache = cache; }
    IStringTableCache *stringTableOverrideCache() const { return m_stringTableOverrideCache; }
    void setStringTableOverrideCache(IStringTableCache *cache) { m_stringTableOverrideCache = cache; }

    static QString FALLBACK_LANGUAGE_KEY();
    QString activeLanguageKey() const override;
    void setActiveLanguageKey(const QString &key);
    bool isActiveLanguageRTL() const;

    /// The text of the key in the active language, else in the fallback language; "[key]" where no table has
    /// it.
    Q_INVOKABLE QString getText(const QString &key) const override;

private:
    using Table = QHash<QString, QString>;

    void load(QHash<QString, Table> &tables, const pugi::xml_node &table, const QString &logPrefix);

    QString m_activeLanguageKey;
    QHash<QString, Table> m_stringTable;
    QHash<QString, Table> m_overrideStringTable;
    /// In the order in which they were first loaded.
    QStringList m_languageKeys;
    IStringTableCache *m_stringTableCache = nullptr;
    IStringTableCache *m_stringTableOverrideCache = nullptr;
};
