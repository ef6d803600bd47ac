/*
 * Feeds parameters into the session's ConfigContainer, as XML through load() or singly through
 * set(), and compares what its getters give back. The container belongs to SessionData and is
 * shared by the tests, so cleanup() puts the prefix, the edition and the loggers back after each
 * run. Where a test needs a marker or an edition, it sets them before it asks, because the service
 * address and the e-book languages depend on them.
 */
#include <QTest>

#include "Enum.h"
#include "FileUtil.h"
#include "Log4Flex.h"
#include "RecordingScreen.h"
#include "TestApplication.h"
#include "TestEdition.h"
#include "TestXml.h"

using namespace Qt::StringLiterals;

namespace {

ConfigContainer &config()
{
    return SessionData::config();
}

// Wraps the parameters in a root element, so that a test writes down just the Param elements it is
// about.
void load(const QByteArray &parameters)
{
    config().loadFromXML(TestXml("<Config>" + parameters + "</Config>"));
}

} // namespace

class TestConfigContainer : public QObject
{
    Q_OBJECT

private slots:
    // QTest calls this after each test function and each data row, also when a check has failed.
    void cleanup()
    {
        config().setPrefix({}, {});
        setEdition({});
        Log4Flex::removeAllLoggers();
    }

    void readsTheFile()
    {
        // Covers the odd forms of a parameter: a key in capitals, keys without a value and a key
        // that comes twice. MOBILE still switches mobile() on, a bare desktop counts as true, a
        // bare QMV reads as 0.0, and of the two titles the later one, b, wins.
        load("<Param key='MOBILE' value='True'/><Param key='desktop'/><Param key='QMV'/>"
             "<Param key='previewUrl'/><Param key='offline' value='false'/><Param key='title' value='a'/>"
             "<Param key='title' value='b'/><Param key='themeLoadingEnabled' value='true'/>");
        QVERIFY(config().mobile());
        QVERIFY(config().desktop());
        QVERIFY(!config().offlineDisc());
        QCOMPARE(config().syncQMV(), 0.0);
        // A bare previewUrl has to give an empty string rather than a null one, so that a key
        // without a value differs from a missing key.
        QVERIFY(!config().previewUrl().isNull());
        QCOMPARE(config().syncTitle(), u"b"_s);
        QVERIFY(!config().themeLoadingEnabled());
        QVERIFY2(config().answerShuffle(), "answers are shuffled unless the file says otherwise");
        // Until this load the key was missing and the answers were shuffled; the value 'false' is
        // what turns answerShuffle() off.
        load("<Param key='disableAnswerShuffle' value='false'/>");
        QVERIFY(!config().answerShuffle());
    }

    void knowsEveryKeyOfTheFileThatShips()
    {
        const TestXml file(FileUtil::read(u"" SOURCE_DIR "/assets/config.xml"_s));
        // set() returns whether it knows the key, so a parameter added to the shipped file without
        // support in ConfigContainer fails here.
        for (const pugi::xml_node &parameter : pugi::xml_node(file).children())
            QVERIFY(config().set(Xml::text(parameter, "key"), Xml::text(parameter, "value")));
        QVERIFY(config().tarnwickMR());
        QVERIFY(config().mobile());
    }

    void warnsOfUnknownKeysAsTheFileWants()
    {
        // Puts the switch before the unknown key, so that it has been read by the time 'nonsense'
        // turns up, and returns the logging flag that is left after the load.
        const auto warnings = [](const QByteArray &switches) {
            load(switches + "<Param key='nonsense' value='1'/>");
            return Log4Flex::isWarningLogEnabled;
        };
        // Has to stand before the load that warns. QTest also fails the test if the announced
        // message never comes.
        QTest::ignoreMessage(QtWarningMsg, QRegularExpression(u"Unknown parameter 'nonsense' detected!"_s));
        QVERIFY(warnings("<Param key='warningLogEnabled' value='true'/>"));
        QVERIFY(!warnings("<Param key='warningLogEnabled' value='false'/>"));
    }

    void takesTheMarkersOffTheName_data()
    {
        QTest::addColumn<QString>("typed");
        QTest::addColumn<QString>("name");
        QTest::addColumn<QString>("first");
        QTest::addColumn<QString>("second");
        const QString a = Enum::LOGIN_PREFIX_LOCALHOST;
        const QString b = Enum::LOGIN_PREFIX_DEBUG;
        const QString c = Enum::LOGIN_PREFIX_STAGING;
        QTest::newRow("none") << u"anna"_s << u"anna"_s << QString() << QString();
        QTest::newRow("one") << a + u"anna"_s << u"anna"_s << a << QString();
        QTest::newRow("two") << a + b + u"anna"_s << u"anna"_s << a << b;
        // With three markers the first and the last are kept: a, b and c before anna give a as
        // first and c as second prefix, and the name loses all three.
        QTest::newRow("three") << a + b + c + u"anna"_s << u"anna"_s << a << c;
        QTest::newRow("nothing else") << a << u""_s << a << QString();
    }
    void takesTheMarkersOffTheName()
    {
        QFETCH(QString, typed);
        QFETCH(QString, second);
        // Leaves values behind that no row expects, so checkPrefix() has to overwrite both
        // prefixes, and to clear them where the name has no marker.
        config().setPrefix(u"x"_s, u"x"_s);
        QTEST(config().checkPrefix(typed), "name");
        QTEST(config().loginPrefix(), "first");
        QCOMPARE(config().secondPrefix(), second);
        QCOMPARE(config().loginUsername(), typed);
        // These modes hang on the second marker alone, whichever it is, while betaFeatures() below
        // needs only the first. The null QString() in the rows stands for "no marker", so an empty
        // literal there would turn the expectation round.
        QCOMPARE(config().rfMode(), !second.isNull());
        QCOMPARE(config().messageBoxLoggerEnabled(), !second.isNull());
        QCOMPARE(config().betaFeatures(), !config().loginPrefix().isNull());
    }

    void leadsToTheServiceOfMarkerAndEdition_data()
    {
        QTest::addColumn<QString>("edition");
        QTest::addColumn<QString>("marker");
        QTest::addColumn<bool>("configured");
        QTest::addColumn<int>("messages");
        const QString debug = Enum::LOGIN_PREFIX_DEBUG;
        const QString productive = Enum::LOGIN_PREFIX_VARN_PRODUCTIVE;
        const QString staging = Enum::LOGIN_PREFIX_STAGING;
        QTest::newRow("no marker") << u"ZUKT"_s << QString() << true << 0;
        QTest::newRow("debug") << u"ZUKT"_s << debug << false << 0;
        // Where a marker does not fit the edition, the configured address stays and one error is
        // shown. The same marker in the base edition leads elsewhere without a message.
        QTest::newRow("productive here") << u"ZUKT"_s << productive << true << 1;
        QTest::newRow("productive, base edition") << QString() << productive << false << 0;
        QTest::newRow("staging, partner edition") << u"HJMV"_s << staging << true << 1;
        QTest::newRow("staging, client edition") << u"GPYR"_s << staging << false << 0;
    }
    void leadsToTheServiceOfMarkerAndEdition()
    {
        QFETCH(QString, edition);
        QFETCH(QString, marker);
        // Has to exist before the address is asked for, as it collects the errors that the request
        // shows.
        RecordingScreen screen;
        setEdition(edition);
        config().set(u"httpServiceUrl"_s, u"https://configured/Service.asmx?WSDL"_s);
        config().setPrefix(marker, {});
        const QString address = config().httpServiceUrl();
        QTEST(address == u"https://configured/Service.asmx?WSDL"_s, "configured");
        QVERIFY2(address.startsWith(u"https://"_s), "passwords travel on this address");
        // Counted before httpVimeoApiUrl() is called, so nothing that call might report can slip
        // into the number.
        QTEST(int(screen.errors().size()), "messages");
        QVERIFY(config().httpVimeoApiUrl().endsWith(u"INetService/vimeo/{0}"_s));
    }

    void knowsTheLanguagesOfTheEbooks()
    {
        QVERIFY(config().ebookLanguages().isEmpty());
        setEdition(u"ZUKT"_s);
        QCOMPARE(config().ebookLanguages(), (QStringList{u"AR"_s, u"EN"_s}));
        // A configured list replaces the edition's own instead of adding to it: AR;UR gives AR and
        // UR, and EN is gone.
        config().set(u"ebookLanguages"_s, u"AR;UR"_s);
        QCOMPARE(config().ebookLanguages(), (QStringList{u"AR"_s, u"UR"_s}));
    }
};

QTEST_GUILESS_MAIN(TestConfigContainer)
#include "tst_ConfigContainer.moc"
