/*
 * Checks which text, language and format the string tables deliver. Tables are loaded per language
 * key, and a lookup goes from the active language to the fallback, which depends on the edition.
 * Tests that involve settings or a cache must use the shared table of SessionData, since both act
 * on that one; the others build a local container. Loading the settings also decides the language
 * again, so the order of tables, choice and settings matters in many of these tests.
 */
#include <QSignalSpy>
#include <QTest>

#include "SettingContainer.h"
#include "StringTableContainer.h"
#include "TestApplication.h"
#include "TestEdition.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

namespace {

using Texts = QMap<QString, QString>;

// Gives the table as bytes, the form in which the container takes it, so the document may end with
// this function.
QByteArray table(const Texts &texts)
{
    pugi::xml_document document;
    pugi::xml_node root = document.append_child("StringTable");
    for (const auto &[key, text] : texts.toStdMap()) {
        pugi::xml_node entry = root.append_child("StringTableText");
        Xml::setAttribute(entry, "Key", key);
        // The UTF-8 buffer lives only until the end of this statement, which is enough because
        // pugixml copies the text.
        entry.text() = text.toUtf8().constData();
    }
    return Xml::toBytes(root);
}

/// Loads a table without texts for each of its languages.
struct Languages : IStringTableCache
{
    // The languages of the device, the preferred one first.
    QStringList system;
    // The languages that initialize() loads, that is, the ones present before any others are
    // requested.
    QStringList start;

    QStringList systemLanguageKeys() const override { return system; }
    QString cacheStatus() const override { return {}; }
    void cacheStringTable(const pugi::xml_node &) override {}
    void initialize() override { loadStringTables(start); }
    void loadStringTables(const QStringList &languageKeys) override
    {
        // Fills the shared table, not a local one, so a test with this cache has to look at
        // SessionData::stringTable().
        for (const QString &key : languageKeys)
            SessionData::stringTable().loadFromXML(key, table({}));
    }
};

// An empty language stands for an account that has not stored one yet.
void loadSettings(const QString &language)
{
    pugi::xml_document document;
    pugi::xml_node setting = document.append_child("SettingList").append_child("Setting");
    Xml::setAttribute(setting, "Key", u"General.Language"_s);
    Xml::setAttribute(setting, "Value", language);
    SessionData::settings().loadFromXML(document.document_element());
}

} // namespace

class TestStringTableContainer : public QObject
{
    Q_OBJECT

private slots:
    void init() { FrameClock::instance().setManual(true); }
    void cleanup()
    {
        SessionData::settings().cleanup();
        // The cache was a local object of the finished test, so the table must let go of it before
        // its own cleanup.
        SessionData::stringTable().setStringTableCache(nullptr);
        SessionData::stringTable().cleanup();
        setEdition({});
    }

    void findsTheTextInItsOrder_data()
    {
        QTest::addColumn<QString>("edition");
        QTest::addColumn<QString>("key");
        QTest::addColumn<QString>("expected");
        // The order is override and main table of the active language, then override and main
        // table of the fallback, which is AR in this edition. Each key from A to D is missing in
        // one more of these tables, so each row reaches one step further.
        QTest::newRow("override of the language") << u"ZUKT"_s << u"A"_s << u"override BN"_s;
        QTest::newRow("language before the override of the fallback") << u"ZUKT"_s << u"B"_s << u"main BN"_s;
        QTest::newRow("override of the fallback") << u"ZUKT"_s << u"C"_s << u"override AR"_s;
        QTest::newRow("fallback") << u"ZUKT"_s << u"D"_s << u"main AR"_s;
        // A key without any text comes back in brackets, which makes the gap visible on the
        // screen.
        QTest::newRow("nowhere") << u"ZUKT"_s << u"E"_s << u"[E]"_s;
        // This edition ignores the override that is loaded for A and takes the main table of the
        // same language.
        QTest::newRow("an edition without overrides") << u"GPYK"_s << u"A"_s << u"main BN"_s;
    }
    void findsTheTextInItsOrder()
    {
        QFETCH(QString, edition);
        QFETCH(QString, key);
        setEdition(edition);
        StringTableContainer texts;
        // Gives all keys of a table the same text, named after the table, so the result tells
        // which table answered.
        const auto all = [](const QString &text, const QStringList &keys) {
            Texts result;
            for (const QString &key : keys)
                result.insert(key, text);
            return table(result);
        };
        texts.loadOverrideFromXML(u"BN"_s, all(u"override BN"_s, {u"A"_s}));
        texts.loadOverrideFromXML(u"AR"_s, all(u"override AR"_s, {u"A"_s, u"B"_s, u"C"_s}));
        texts.loadFromXML(u"BN"_s, all(u"main BN"_s, {u"A"_s, u"B"_s}));
        texts.loadFromXML(u"AR"_s, all(u"main AR"_s, {u"A"_s, u"B"_s, u"C"_s, u"D"_s}));
        texts.setActiveLanguageKey(u"BN"_s);
        QTEST(texts.getText(key), "expected");
    }

    void mergesLaterTablesIntoTheLanguage()
    {
        StringTableContainer texts;
        texts.loadFromXML(u"DE"_s, table({{u"A"_s, u"old"_s}, {u"B"_s, u"kept"_s}}));
        // Reading A before the second load matters: a result remembered from here would show up
        // below as the old text.
        QCOMPARE(texts.getText(u"A"_s), u"old"_s);
        texts.loadFromXML(u"DE"_s, table({{u"A"_s, u"new"_s}}));
        QCOMPARE(texts.getText(u"A"_s), u"new"_s);
        // The later table does not mention B, so B must survive; loading adds to the language and
        // does not replace it.
        QCOMPARE(texts.getText(u"B"_s), u"kept"_s);
    }

    void writesCounts_data()
    {
        QTest::addColumn<QString>("key");
        QTest::addColumn<double>("count");
        QTest::addColumn<QString>("expected");
        // Zero looks for the key with .No and one for the key with .One; other counts use the
        // plain key.
        QTest::newRow("none") << u"With"_s << 0.0 << u"none"_s;
        QTest::newRow("one") << u"With"_s << 1.0 << u"one"_s;
        // Only the first placeholder is filled: with 12, the text {0} of {0} becomes 12 of {0}.
        QTest::newRow("more") << u"With"_s << 12.0 << u"12 of {0}"_s;
        // Where the variant for zero is missing, the plain text is used with the number 0.
        QTest::newRow("no variant") << u"Without"_s << 0.0 << u"count 0"_s;
        QTest::newRow("fraction") << u"Without"_s << 2.5 << u"count 2.5"_s;
        // The number is written in full, neither as 1e+06 nor with separators.
        QTest::newRow("million") << u"Without"_s << 1000000.0 << u"count 1000000"_s;
        QTest::newRow("no text") << u"Missing"_s << 0.0 << u"[Missing]"_s;
    }
    void writesCounts()
    {
        QFETCH(QString, key);
        QFETCH(double, count);
        StringTableContainer texts;
        texts.loadFromXML(u"DE"_s, table({{u"With.No"_s, u"none"_s},
                                          {u"With.One"_s, u"one"_s},
                                          {u"With"_s, u"{0} of {0}"_s},
                                          {u"Without"_s, u"count {0}"_s}}));
        QTEST(texts.getFormattedCountText(key, count), "expected");
    }

    void choosesTheLanguage_data()
    {
        QTest::addColumn<QString>("edition");
        QTest::addColumn<QStringList>("loaded");
        QTest::addColumn<QStringList>("device");
        QTest::addColumn<QString>("setting");
        QTest::addColumn<QString>("expected");
        const QStringList all{u"DE"_s, u"EN"_s, u"FR"_s};
        // A language from the settings wins if its table is loaded. After that comes the first
        // loaded language of the device, and then the fallback, FR here.
        QTest::newRow("setting") << QString() << all << QStringList{u"EN"_s} << u"FR"_s << u"FR"_s;
        QTest::newRow("setting that is not loaded")
            << QString() << all << QStringList{u"EN"_s} << u"RU"_s << u"EN"_s;
        QTest::newRow("second device language")
            << QString() << all << QStringList{u"ES"_s, u"DE"_s} << QString() << u"DE"_s;
        QTest::newRow("none of the device")
            << QString() << all << QStringList{u"ES"_s} << QString() << u"FR"_s;
        // The device prefers EN and it is loaded, yet AR further down the list is chosen.
        QTest::newRow("English yields to Arabic") << QString() << QStringList{u"DE"_s, u"EN"_s, u"AR"_s}
                                                  << QStringList{u"EN"_s, u"AR"_s} << QString() << u"AR"_s;
        // The device language DE is loaded but does not count in this edition, so the fallback FR
        // is used.
        QTest::newRow("an exam terminal") << u"EXAM"_s << all << QStringList{u"DE"_s} << QString() << u"FR"_s;
        // AR is chosen although no table for it is loaded and the device asks for EN, which is.
        QTest::newRow("edition without its own texts")
            << u"ZUKT"_s << all << QStringList{u"EN"_s} << QString() << u"AR"_s;
        // Unlike in the row above, the device names no loaded language, and the result is EN
        // instead of AR.
        QTest::newRow("none of the device, in the edition")
            << u"ZUKT"_s << all << QStringList{u"ES"_s} << QString() << u"EN"_s;
    }
    void choosesTheLanguage()
    {
        QFETCH(QString, edition);
        QFETCH(QStringList, loaded);
        QFETCH(QStringList, device);
        QFETCH(QString, setting);
        setEdition(edition);
        Languages cache;
        cache.system = device;
        StringTableContainer &texts = SessionData::stringTable();
        texts.setStringTableCache(&cache);
        cache.loadStringTables(loaded);
        // No row loads or expects XX, so a correct result cannot be left over from the row before.
        texts.setActiveLanguageKey(u"XX"_s);
        // Loading the settings makes the container choose by itself; without a setting the choice
        // is started directly.
        if (!setting.isNull())
            loadSettings(setting);
        else
            texts.checkActiveLanguage();
        QTEST(texts.activeLanguageKey(), "expected");
    }

    void recordsOnlyTheStudentsChoice()
    {
        Languages cache;
        cache.system = {u"EN"_s};
        cache.start = {u"DE"_s, u"EN"_s};
        StringTableContainer &texts = SessionData::stringTable();
        texts.setStringTableCache(&cache);
        cache.loadStringTables({u"DE"_s, u"FR"_s, u"RU"_s});
        loadSettings(u"FR"_s);

        texts.setActiveLanguageKey(u"DE"_s);
        // A language chosen through the setter replaces FR in the settings as well.
        QCOMPARE(SessionData::settings().generalLanguage(), u"DE"_s);

        // A log-off empties the texts before the settings.
        texts.cleanup();
        // EN was not among the tables loaded above, only among the start languages. The cleanup
        // has therefore loaded those again and picked the one the device prefers.
        QCOMPARE(texts.activeLanguageKey(), u"EN"_s);
        // That switch was automatic, so it must not overwrite the DE the student chose.
        QCOMPARE(SessionData::settings().generalLanguage(), u"DE"_s);
    }

    /// Candidates of an exam choose before the service sends the texts, and it may fail.
    void changesTheLanguageOnceItsTextsAreThere()
    {
        Languages cache;
        cache.start = {u"DE"_s};
        StringTableContainer &texts = SessionData::stringTable();
        texts.setStringTableCache(&cache);
        texts.cleanup();
        texts.setActiveLanguageKey(u"AR"_s);
        // Only DE has texts so far, so it stays active, and the writing direction follows the
        // language shown, not the one wished for.
        QCOMPARE(texts.activeLanguageKey(), u"DE"_s);
        QVERIFY(!texts.isActiveLanguageRTL());
        cache.loadStringTables({u"AR"_s, u"TU"_s});
        loadSettings({});
        // The wish for AR was remembered and takes effect now that its table and the settings have
        // arrived.
        QCOMPARE(texts.activeLanguageKey(), u"AR"_s);

        // The next candidate is of another mind.
        SessionData::settings().cleanup();
        texts.cleanup();
        // Two wishes in a row: DE must replace AR, although the texts of both arrive afterwards.
        for (const QString &key : {u"AR"_s, u"DE"_s})
            texts.setActiveLanguageKey(key);
        cache.loadStringTables({u"AR"_s, u"DE"_s});
        loadSettings(u"DE"_s);
        QCOMPARE(texts.activeLanguageKey(), u"DE"_s);
    }

    void keepsWhatANewStudentChose()
    {
        Languages cache;
        cache.system = {u"EN"_s};
        StringTableContainer &texts = SessionData::stringTable();
        texts.setStringTableCache(&cache);
        cache.loadStringTables({u"DE"_s, u"EN"_s, u"FR"_s});
        texts.setActiveLanguageKey(u"FR"_s);
        // The account has no language yet, so FR is kept and written into the settings, although
        // the device would suggest EN.
        loadSettings({});
        QCOMPARE(texts.activeLanguageKey(), u"FR"_s);
        QCOMPARE(SessionData::settings().generalLanguage(), u"FR"_s);
        // A language stored with the account, in contrast, replaces the one that is active.
        loadSettings(u"DE"_s);
        QCOMPARE(texts.activeLanguageKey(), u"DE"_s);
    }

    void announcesEachChangeOfTheLanguageOnce()
    {
        const TestApplication application;
        setEdition(u"ZUKT"_s);
        StringTableContainer texts;
        texts.setActiveLanguageKey(u"EN"_s);
        // Sends the signals of the first switch before the spies exist, so they count from zero.
        FrameClock::instance().advance();
        QSignalSpy languages(&texts, &StringTableContainer::activeLanguageChanged);
        QSignalSpy changes(&texts, &StringTableContainer::change);

        // Three keys that must change nothing: the language already active, the word null as text,
        // and a null string.
        for (const QString &ignored : {u"EN"_s, u"null"_s, QString()})
            texts.setActiveLanguageKey(ignored);
        FrameClock::instance().advance();
        QCOMPARE(languages.size() + changes.size(), 0);

        texts.setActiveLanguageKey(u"UR"_s);
        QVERIFY(texts.isActiveLanguageRTL());
        texts.setForceFallbackLanguage(true);
        QCOMPARE(texts.activeLanguageKey(), u"AR"_s);
        FrameClock::instance().advance();
        // Each switch is announced, from EN to UR and from UR to the fallback AR, while the
        // general change signal comes once per frame.
        QCOMPARE(languages.size(), 2);
        QCOMPARE(changes.size(), 1);

        // The fallback shows already.
        texts.setActiveLanguageKey(u"AR"_s);
        FrameClock::instance().advance();
        changes.clear();
        // The chosen language is now AR, the same as the fallback, so lifting the force alters
        // nothing on the screen and must stay silent.
        texts.setForceFallbackLanguage(false);
        FrameClock::instance().advance();
        QCOMPARE(changes.size(), 0);
    }

    /// Some products are there in the fallback language alone.
    void speaksALanguageOfTheAccount()
    {
        StringTableContainer texts;
        texts.loadFromXML(u"FR"_s, table({{u"A"_s, u"français"_s}}));
        texts.setActiveLanguageKey(u"FR"_s);
        texts.setForceFallbackLanguage(true);
        // The fallback is forced, but its table is missing. Showing the French text is better than
        // a key in brackets.
        QCOMPARE(texts.getText(u"A"_s), u"français"_s);
        texts.loadFromXML(u"DE"_s, table({{u"A"_s, u"deutsch"_s}}));
        // As soon as the table of the fallback DE is there, its text takes over without another
        // call.
        QCOMPARE(texts.getText(u"A"_s), u"deutsch"_s);
    }

    void cyclesThroughTheLoadedLanguages()
    {
        StringTableContainer texts;
        texts.setActiveLanguageKey(u"FR"_s);
        // There is no table at all, so there is no next language, even with FR active.
        QVERIFY(texts.nextLanguageKey().isNull());
        texts.loadFromXML(u"EN"_s, table({}));
        // The active FR has no table, so the cycle starts with a language that has one.
        QCOMPARE(texts.nextLanguageKey(), u"EN"_s);
        texts.setActiveLanguageKey(u"EN"_s);
        // With a single loaded language the cycle leads back to it.
        QCOMPARE(texts.nextLanguageKey(), u"EN"_s);
        texts.loadFromXML(u"AR"_s, table({}));
        QCOMPARE(texts.nextLanguageKey(), u"AR"_s);
    }

    void writesDatesAndAmountsOfTheLanguage_data()
    {
        QTest::addColumn<QString>("language");
        QTest::addColumn<QStringList>("expected");
        // The language key serves as the name of the row and as its first column.
        const auto row = [](const char *language, const QStringList &expected) {
            QTest::newRow(language) << QString::fromLatin1(language) << expected;
        };
        // The texts follow the order of the calls in the test. They cover Monday, 4 May 2026,
        // 14:05, a range ending six days later on the 10th and one ending 90 minutes later at
        // 15:35. The share 66.666 is rounded to one decimal, and 1234.5 euros are written with
        // two.
        row("DE", {u"04.05.2026"_s, u"Montag, 4. Mai 2026"_s, u"Mo., 4. Mai 14:05"_s, u"Mai"_s,
                   u"4. – 10. Mai 2026"_s, u"14:05 – 15:35"_s, u"66,7%"_s, u"1.234,50 €"_s});
        row("EN", {u"04/05/2026"_s, u"Monday, 4 May 2026"_s, u"Mon, 4 May 14:05"_s, u"May"_s,
                   u"4 – 10 May 2026"_s, u"14:05 – 15:35"_s, u"66.7%"_s, u"1,234.50 €"_s});
        // The month alone stands in its basic form, Май, but within a date it is inflected to мая.
        // The thousands are set apart by a no-break space.
        row("RU", {u"04.05.2026"_s, u"понедельник, 4 мая 2026 г."_s, u"пн, 4 мая 14:05"_s, u"Май"_s,
                   u"4 – 10 мая 2026"_s, u"14:05 – 15:35"_s, u"66,7%"_s, u"1\u00a0234,50 €"_s});
        // Digits stay Western even though the words are in Bengali script, and the short date has
        // no leading zeros.
        row("BN", {u"4/5/2026"_s, u"সোমবার, 4 মে, 2026"_s, u"সোম, 4 মে 14:05"_s, u"মে"_s, u"4 – 10 মে 2026"_s,
                   u"14:05 – 15:35"_s, u"66.7%"_s, u"1,234.50 €"_s});
        // Four digits before the comma are written without a separator here, unlike in the other
        // languages.
        row("PO", {u"04/05/2026"_s, u"segunda-feira, 4 de maio de 2026"_s, u"seg., 4 mai. 14:05"_s, u"Maio"_s,
                   u"4 – 10 maio 2026"_s, u"14:05 – 15:35"_s, u"66,7%"_s, u"1234,50 €"_s});
        // Marks lead the eye: the exam begins at the right.
        row("UR",
            {u"4/5/2026"_s, u"پیر، 4 مئی، 2026"_s, u"پیر، 4 مئی 14:05"_s, u"مئی"_s,
             u"\u200f4 – \u200f10 مئی 2026"_s, u"\u200f14:05 – \u200f15:35"_s, u"66.7%"_s, u"1,234.50 €"_s});
    }
    void writesDatesAndAmountsOfTheLanguage()
    {
        QFETCH(QString, language);
        StringTableContainer &texts = SessionData::stringTable();
        // The percent sign comes from this text, not from the number format, so the table must
        // hold it before a share is written.
        texts.loadFromXML(language, table({{u"General.Share"_s, u"{0}%"_s}}));
        texts.setActiveLanguageKey(language);
        const QDateTime date(QDate(2026, 5, 4), QTime(14, 5));
        const QStringList actual{texts.getShortDateString(date),
                                 texts.getLongDateString(date),
                                 texts.getMediumDateTimeString(date),
                                 texts.getMonthString(date),
                                 texts.getDayRangeString(date, date.addDays(6)),
                                 texts.getTimeRangeString(date, date.addSecs(90 * 60)),
                                 texts.getShareString(66.666),
                                 texts.getEuroString(1234.5)};
        QTEST(actual, "expected");
        // A date that is not valid gives an empty text.
        QCOMPARE(texts.getLongDateString({}), u""_s);
        // When start and end are the same, the time is written once, without a dash.
        QCOMPARE(texts.getTimeRangeString(date, date), u"14:05"_s);
    }
};

QTEST_GUILESS_MAIN(TestStringTableContainer)
#include "tst_StringTableContainer.moc"
