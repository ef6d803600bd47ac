#include <QDir>
#include <QTest>

#include "AirStringTableCache.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "Student.h"
#include "TestEdition.h"
#include "TestStorage.h"
#include "TestXml.h"

using namespace Qt::StringLiterals;

namespace {

QByteArray table(const QString &language, const QString &version, const QString &text)
{
    return u"<StringTable LanguageKey=\"%1\" %2><StringTableText Key=\"A\">%3</StringTableText></StringTable>"_s
        .arg(language, version, text)
        .toUtf8();
}

QString versionText(int qmv, int revision)
{
    return u"QMV=\"%1\" Revision=\"%2\""_s.arg(qmv).arg(revision);
}

/// The text "A" of the language as the cache loads it.
QString loadedText(IStringTableCache &cache, const QString &language)
{
    StringTableContainer &texts = SessionData::stringTable();
    texts.cleanup();
    cache.loadStringTables({language});
    return texts.getTextByLanguage(u"A"_s, language);
}

struct DeviceLanguages : StringTableCache
{
    DeviceLanguages(const QStringList &keys) : StringTableCache(StringTableSymbols(), false), keys(keys) {}
    QStringList systemLanguageKeys() const override { return keys; }
    QStringList keys;
};

} // namespace

class TestStringTableCache : public QObject
{
    Q_OBJECT

private slots:
    void init()
    {
        m_storage = std::make_unique<TestStorage>();
        QVERIFY(FileUtil::replace(m_storage->path(u"set/DE.xml"_s),
                                  table(u"DE"_s, versionText(9, 9), u"shipped"_s)));
        m_symbols = StringTableSymbols(m_storage->path(u"set/%1.xml"_s), {{u"DE"_s, 5, 3}});
    }
    void cleanup()
    {
        SessionData::stringTable().cleanup();
        setEdition({});
        m_storage.reset();
    }

    void acceptsOnlyNewerTablesAndKeepsThem_data()
    {
        QTest::addColumn<QString>("version");
        QTest::addColumn<bool>("accepted");
        QTest::newRow("same") << versionText(5, 3) << false;
        QTest::newRow("older revision") << versionText(5, 2) << false;
        QTest::newRow("older material") << versionText(4, 9) << false;
        QTest::newRow("newer revision") << versionText(5, 4) << true;
        QTest::newRow("newer material, lower revision") << versionText(6, 0) << true;
        QTest::newRow("no version") << QString() << true;
    }
    void acceptsOnlyNewerTablesAndKeepsThem()
    {
        QFETCH(QString, version);
        QFETCH(bool, accepted);
        const QString expected = accepted ? u"service"_s : u"shipped"_s;
        AirStringTableCache cache(u"tables"_s, m_symbols, false);
        cache.cacheStringTable(TestXml(table(u"DE"_s, version, u"service"_s)));
        QCOMPARE(loadedText(cache, u"DE"_s), expected);
        AirStringTableCache restarted(u"tables"_s, m_symbols, false);
        QCOMPARE(loadedText(restarted, u"DE"_s), expected);
    }

    void tellsTheServiceItsVersions()
    {
        StringTableCache cache(m_symbols, false);
        cache.cacheStringTable(TestXml(table(u"BN"_s, versionText(1, 2), u"new language"_s)));
        cache.cacheStringTable(TestXml(table(u"DE"_s, versionText(6, 0), u"newer"_s)));
        QCOMPARE(cache.cacheStatus(),
                 u"<CachedStringTable><Language LanguageKey=\"DE\" QMV=\"6\" Revision=\"0\"/>"
                 "<Language LanguageKey=\"BN\" QMV=\"1\" Revision=\"2\"/></CachedStringTable>"_s);
        QCOMPARE(loadedText(cache, u"BN"_s), u"new language"_s);
    }

    void keepsTextsThatTheServiceDoesNotKnow()
    {
        StringTableCache cache(m_symbols, false);
        cache.cacheStringTable(TestXml("<StringTable LanguageKey='DE' QMV='6' Revision='0'/>"));
        QCOMPARE(loadedText(cache, u"DE"_s), u"shipped"_s);
    }

    /// The service may know languages that this app does not, or name none.
    void noAccountIsWithoutTexts()
    {
        StringTableCache cache(m_symbols, false);
        StringTableContainer &texts = SessionData::stringTable();
        texts.setStringTableCache(&cache);
        const auto forget = qScopeGuard([&texts] { texts.setStringTableCache(nullptr); });
        for (const QByteArray languages : {"", "XX"}) {
            texts.cleanup();
            SessionData::student().loadFromXML(TestXml("<S AccountId='7' Languages='" + languages + "'/>"));
            QCOMPARE(texts.getText(u"A"_s), u"shipped"_s);
        }
    }

    void readsOnlyWholeFiles()
    {
        const QByteArray whole = table(u"DE"_s, versionText(6, 1), u"whole"_s);
        QVERIFY(FileUtil::replace(m_storage->path(u"tables/a.xml"_s), whole.left(whole.size() / 2)));
        QVERIFY(FileUtil::replace(m_storage->path(u"tables/b.xml"_s), whole));
        QVERIFY(FileUtil::replace(m_storage->path(u"tables/c.xml.Xy1234"_s),
                                  table(u"DE"_s, versionText(7, 1), u"left over"_s)));
        AirStringTableCache cache(u"tables"_s, m_symbols, false);
        QCOMPARE(loadedText(cache, u"DE"_s), u"whole"_s);
    }

    void writesNothingOutsideItsFolder()
    {
        AirStringTableCache cache(u"tables"_s, m_symbols, false);
        cache.cacheStringTable(TestXml(table(u"/../../escaped"_s, versionText(1, 1), u"x"_s)));
        QVERIFY(!QFile::exists(m_storage->path(u"escaped.xml"_s)));
        QVERIFY(QDir(m_storage->path(u"tables"_s)).isEmpty());
    }

    void loadsTheLanguagesOfTheStart_data()
    {
        QTest::addColumn<QString>("edition");
        QTest::addColumn<QStringList>("device");
        QTest::addColumn<QStringList>("expected");
        QTest::newRow("first that exists")
            << QString() << QStringList{u"PT"_s, u"FR"_s, u"EN"_s} << QStringList{u"DE"_s, u"FR"_s};
        QTest::newRow("fallback ends the search")
            << QString() << QStringList{u"DE"_s, u"FR"_s} << QStringList{u"DE"_s};
        QTest::newRow("this edition")
            << u"ZUKT"_s << QStringList{u"DE"_s} << QStringList{u"AR"_s, u"EN"_s, u"DE"_s};
    }
    void loadsTheLanguagesOfTheStart()
    {
        QFETCH(QString, edition);
        QFETCH(QStringList, device);
        QFETCH(QStringList, expected);
        setEdition(edition);
        DeviceLanguages cache(device);
        cache.initialize();
        StringTableContainer &texts = SessionData::stringTable();
        QCOMPARE(texts.languageCount(), expected.size());
        for (const QString &language : expected)
            QVERIFY(!texts.getTextByLanguage(u"MessageBox.Yes"_s, language).startsWith(u'['));
    }

private:
    std::unique_ptr<TestStorage> m_storage;
    StringTableSymbols m_symbols;
};

QTEST_GUILESS_MAIN(TestStringTableCache)
#include "tst_StringTableCache.moc"
