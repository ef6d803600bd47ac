#pragma once

#include <QHash>
#include <QLocale>
#include <QStringList>

#include <functional>

#include "DelayedActionCollector.h"
#include "IStringTable.h"
#include "IStringTableCache.h"

/// All texts of the app, by key and language. Override tables hold what an edition or a product words
/// differently. Whoever shows a text or a date reads it again on change().
class StringTableContainer : public DelayedActionCollector, public IStringTable
{
    Q_OBJECT

public:
    // Language keys are the service's own; several are no ISO codes.
    static constexpr QLatin1String ARABIC_LANGUAGE_KEY{"AR"};
    static constexpr QLatin1String URDU_LANGUAGE_KEY{"UR"};
    /// The language whose texts serve where another one has none.
    static QString FALLBACK_LANGUAGE_KEY();

    using DelayedActionCollector::DelayedActionCollector;

    /// Merges a table into the texts of its language. It is parsed when the first of them is asked for.
    void loadFromXML(const QString &languageKey, const QByteArray &table);
    void loadOverrideFromXML(const QString &languageKey, const QByteArray &table);
    /// Goes back to the texts with which the app starts, in the device's language.
    void cleanup();
    /// Has the texts of these languages alone, or those of the start where the caches know none of them.
    void loadLanguages(const QStringList &languageKeys);
    bool isLoaded() const { return !m_languageKeys.isEmpty(); }

    // The caches belong to the program.
    IStringTableCache *stringTableCache() const { return m_stringTableCache; }
    void setStringTableCache(IStringTableCache *cache) { m_stringTableCache = cache; }
    IStringTableCache *stringTableOverrideCache() const { return m_stringTableOverrideCache; }
    void setStringTableOverrideCache(IStringTableCache *cache) { m_stringTableOverrideCache = cache; }

    QString activeLanguageKey() const override;
    /// What the student reads where a product has several languages.
    QString chosenLanguageKey() const { return m_activeLanguageKey; }
    /// The student's choice: it is kept in the settings. A language whose texts are still to come waits for
    /// them.
    void setActiveLanguageKey(const QString &key);
    bool forceFallbackLanguage() const { return m_forceFallbackLanguage; }
    void setForceFallbackLanguage(bool force);
    /// Chooses the language of the settings, else the first of the device's that is loaded.
    void checkActiveLanguage();

    /// The loaded language after the active one; null while none is loaded.
    QString nextLanguageKey() const;
    qsizetype languageCount() const { return m_languageKeys.size(); }
    /// In which a student reads what the chosen language lacks, the best first.
    QStringList furtherLanguageKeys() const;
    /// The languages from which a student may choose.
    QStringList allLanguageKeys() const;
    bool hasLanguage(const QString &key) const { return !getLanguageText(key).isNull(); }
    /// The language's name; null when it has none in this edition.
    QString getLanguageText(const QString &key) const;
    bool isActiveLanguageRTL() const;

    /// The text of the key in the active language, else in the fallback language; "[key]" where no table has
    /// it. In each of them the edition's own words come first.
    QString getText(const QString &key) const override;
    /// The same, but null where no table has it.
    QString findText(const QString &key) const
    {
        return findText(key, {activeLanguageKey(), FALLBACK_LANGUAGE_KEY()});
    }
    QString getTextByLanguage(const QString &key, const QString &languageKey) const;
    /// The variants ".No" and ".One" of the key come first for counts of 0 and 1.
    QString getFormattedCountText(const QString &key, double count) const;
    /// Empty in every language but the fallback.
    QString getOnlyDefaultText(const QString &key) const;

    QString getWrongCountText(double count) const { return questionCountText("Wrong", count); }
    QString getWrongOrUnansweredCountText(double count) const
    {
        return questionCountText("WrongOrUnanswered", count);
    }
    QString getCorrectCountText(double count) const { return questionCountText("Correct", count); }
    QString getOpenCountText(double count) const { return questionCountText("Open", count); }
    QString getTrainedCountText(double count) const { return questionCountText("Trained", count); }

    QString getCalendarTypeLabel(const QString &value) const;
    /// Empty for an appointment without a status, or with one that the app does not know.
    QString getCalendarStatusLabel(const QString &value) const;
    QString getLicenseClassText(const QString &classKey) const;
    QString getMinimumLessonText(double count) const;

    QString productName() const;
    QString programVersion() const;
    /// The date of the current product's question material; empty without one.
    QString questionMaterialVersion() const;

    /// The locale of the active language, for what only one screen needs. Its digits may be others than those
    /// of the texts.
    const QLocale &locale() const { return m_locale; }

    static constexpr int DaysPerWeek = 7;
    /// 0 for Sunday.
    int firstWeekday() const { return m_locale.firstDayOfWeek() % DaysPerWeek; }

    // An empty text for no date.
    QString getShortDateString(const QDateTime &date) const;
    QString getMediumDateString(const QDateTime &date) const { return getShortDateString(date); }
    QString getLongDateString(const QDateTime &date) const;
    QString getShortTimeString(const QDateTime &date) const;
    QString getMediumDateTimeString(const QDateTime &date) const;
    QString getMediumDateHeaderString(const QDateTime &date) const;
    QString getLongWeekdayString(const QDateTime &date) const;
    QString getShortWeekdayString(const QDateTime &date) const;
    /// Names the weekdays in short; in Portugal these are whole words.
    QLocale weekdayLocale() const;
    QString getShortMonthString(const QDateTime &date) const;
    /// The name of the month alone, as it stands above a calendar.
    QString getMonthString(const QDateTime &date) const;

    /// "3 – 9 December 2026"
    QString getDayRangeString(const QDateTime &first, const QDateTime &last) const;
    /// "10:00 – 11:30"; "10:00" for what has no duration, or none that is known.
    QString getTimeRangeString(const QDateTime &from, const QDateTime &to) const;
    /// What begins and what ends, in the direction in which the student reads.
    QString getRangeString(const QString &from, const QString &to) const;

    /// With one decimal at most.
    QString getNumberString(double value) const;
    /// "74 %", or as the language writes it.
    QString getShareString(double percentage) const;
    QString getEuroString(double amount) const;

signals:
    /// At once, before change(): the writing direction, the font and the formats are those of the new
    /// language.
    void activeLanguageChanged();

private:
    struct Language
    {
        /// Tables that nobody has asked for yet.
        QList<QByteArray> unread;
        QHash<QString, QString> texts;
    };
    using Tables = QHash<QString, Language>;

    /// In place of the tables that are here.
    void loadFromCaches(const std::function<void(IStringTableCache &cache)> &load);
    void load(Tables &tables, const QString &languageKey, const QByteArray &table);
    void read(Language &language, const QString &languageKey, bool isOverride) const;
    const QString *find(Tables &tables, const QString &languageKey, const QString &key) const;
    /// In the first of the languages that has the key; null where none has it.
    QString findText(const QString &key, const std::initializer_list<QString> &languageKeys) const;
    QString questionCountText(const char *kind, double count) const;
    QString format(const QDateTime &date, QStringView pattern) const;
    /// Some languages have a dot behind the day.
    QString dayPattern() const;
    QString behindWeekday(const QDateTime &date, const QString &pattern) const;

    QString deviceLanguage() const;
    void activate(const QString &key);
    void changeLanguage();

    QString m_activeLanguageKey;
    /// Chosen while nobody was logged in, for the session that follows.
    QString m_keyBeforeLogIn;
    bool m_forceFallbackLanguage = false;
    QLocale m_locale;
    // Reading a table changes nothing that a caller could see.
    mutable Tables m_stringTable;
    mutable Tables m_overrideStringTable;
    /// What getText() answered while this edition was set and override tables counted, or not.
    mutable QHash<QString, QString> m_answers;
    mutable std::pair<bool, bool> m_answersState;
    /// In the order in which they were first loaded.
    QStringList m_languageKeys;
    IStringTableCache *m_stringTableCache = nullptr;
    IStringTableCache *m_stringTableOverrideCache = nullptr;
};
