/*
 * Runs the theme manager singleton through its defaults, themes given as XML, background choices
 * and the theme it traces to the log. DesignPage stores the callbacks registered with it, and the
 * tests call these directly to play the part of the host page. The manager's three signals are
 * appended as words to one shared list, so a test can check which were emitted and in what order.
 * The manager, status, settings and features are shared by the whole run, so init() sets them up
 * anew before each test function and each data row.
 */
#include <QSignalSpy>
#include <QTest>

#include "ApplicationFeatureContainer.h"
#include "Enum.h"
#include "IHostPage.h"
#include "Log4Flex.h"
#include "SettingContainer.h"
#include "TestApplication.h"
#include "TestEdition.h"
#include "TestXml.h"
#include "ThemeManager.h"

using namespace Qt::StringLiterals;
using enum Fill::Type;

namespace {

/// Stands for the page on which a school designs its theme.
class DesignPage : public IHostPage
{
public:
    void call(const QString &, const QVariantList &) override {}
    void addCallback(const QString &name, std::function<void(const QString &)> callback) override
    {
        callbacks.insert(name, std::move(callback));
    }
    // Wraps the entries in the Theme and Group elements, so callers pass bare Color and Gradient
    // elements, or nothing for a theme without entries. The text goes in unescaped and must be
    // well-formed XML. It needs initializeThemePreview to be registered already: value() gives an
    // empty std::function for a missing name, and calling that throws.
    void showTheme(const QString &entries)
    {
        callbacks.value(u"initializeThemePreview"_s)(u"<Theme><Group>%1</Group></Theme>"_s.arg(entries));
    }

    QHash<QString, std::function<void(const QString &)>> callbacks;
};

// Keeps just the latest message, so a caller that needs an earlier one must copy it before the
// next is logged.
class RecordingLogger : public ILog4FlexLogger
{
public:
    void log(int, const QDateTime &, const QString &, const LogMessage &message) override
    {
        last = message.text;
    }
    QString last;
};

ThemeManager &theme()
{
    return ThemeManager::instance();
}

void loadSettings(const QByteArray &values)
{
    SessionData::settings().loadFromXML(TestXml("<SettingList>" + values + "</SettingList>"));
}

// One list for all three signals shows their order relative to each other, which separate spies
// would not. It lives at namespace scope, so the lambdas that fill it need no capture.
QStringList events;

} // namespace

// Makes Fill usable as a column of a test table. The macro specializes a Qt template, so it has to
// stand outside the unnamed namespace.
Q_DECLARE_METATYPE(Fill)

class TestThemeManager : public QObject
{
    Q_OBJECT

private slots:
    // The page is installed and the preview switched on before theme() is first called here, so
    // that the callbacks land in m_page before init() needs one. The signals are connected here
    // and not in init(), because connecting again for each test would record every emission
    // several times.
    void initTestCase()
    {
        IHostPage::install(&m_page);
        SessionData::config().set(u"preview"_s, u"true"_s);
        connect(&theme(), &ThemeManager::changed, this, [] { events += u"changed"_s; });
        connect(&theme(), &ThemeManager::backgroundChanged, this, [] { events += u"background"_s; });
        connect(&theme(), &ThemeManager::initialized, this, [] { events += u"initialized"_s; });
        IHostPage::install(nullptr);
    }
    void init()
    {
        m_page.showTheme({});
        StatusManager::instance().clearStates();
        setEdition({});
        SessionData::applicationFeatures().cleanup();
        loadSettings({});
        // Has to come last, since the resets above can emit signals themselves and their words
        // would end up in the next test's list.
        events.clear();
    }

    void withoutAThemeTheDefaultsHold_data()
    {
        QTest::addColumn<QString>("edition");
        QTest::addColumn<QString>("state");
        QTest::addColumn<QString>("name");
        QTest::addColumn<Fill>("fill");
        const QString base;
        const QString edition = u"ZUKT"_s;
        const QString start = Enum::STATE_StartScreen;
        const QString drivers = Enum::STATE_BKF_StartScreen;
        // Numbers in the table convert to a plain Fill. The values must be streamed in the order
        // of the columns above, and the label joins edition, state and name because the same name
        // occurs in several rows: themeFill has three, with 0x006E91, 0x183E7A and 0x2273B9.
        const auto row = [](const QString &edition, const QString &state, const char *name,
                            const Fill &fill) {
            QTest::addRow("%s %s %s", qPrintable(edition), qPrintable(state), name)
                << edition << state << QString::fromLatin1(name) << fill;
        };
        row(edition, start, "themeFontColor", 0x006E91);
        row(base, start, "themeFontColor", 0x183E7A);
        row(edition, start, "themeBackgroundFill", 0x00BE91);
        row(base, start, "themeBackgroundFill", {Linear, 90, {{0x144263, 0}, {0x3178AE, 1}}});
        row(edition, start, "themeFill", 0x006E91);
        row(base, start, "themeFill", 0x183E7A);
        row(base, drivers, "themeFill", 0x2273B9);
        row(base, drivers, "commandDefaultFill", {Linear, 90, {{0x30A4F8, 0}, {0x1F84CC, 1}}});
        row(edition, start, "commandDefaultBorderFill", 0x006E91);
        row(base, start, "questionVariantDividerFill", {0, 0.5});
        row(base, start, "dividerLightFill", {0, 0.2});
        row(base, start, "buttonSelectedFill_Down", {Linear, 90, {{0xEAEAEA, 0}, {0xC9C9C9, 1}}});
        row(base, start, "roadlensAreaFill", 0xA42F2D);
        row(base, start, "redInfoButtonBackgroundFill_Down", 0xE8E8E8);
        row(base, drivers, "noneAreaFill", 0x2273B9);
        row(base, start, "noneAreaAlternateFontColor", 0xFFFFFF);
        row(base, start, "popUpHatchingFilter", {Hatching, 0, {{0x3A3A3A}}});
    }
    void withoutAThemeTheDefaultsHold()
    {
        QFETCH(QString, edition);
        QFETCH(QString, state);
        QFETCH(QString, name);
        setEdition(edition);
        StatusManager::instance().goToState(state);
        QTEST(theme().fill(name), "fill");
        // The full list has to agree with the single lookup for the edition and state just set,
        // not merely for the base product.
        QCOMPARE(theme().entries().value(name), theme().fill(name));
    }

    // The sum is 60 + 27 + 13 + 193 = 293, so a name added to or dropped from the catalogue needs
    // its term changed here. Names are case-sensitive, and an unknown one throws instead of giving
    // an empty fill.
    void theCatalogueIsWhole()
    {
        // Per area and info button, and the theme's own.
        QCOMPARE(theme().entries().size(), 6 * 10 + 3 * 9 + 13 + 193);
        QVERIFY_THROWS_EXCEPTION(std::logic_error, theme().fill(u"themefill"_s));
        SessionData::config().set(u"mobile"_s, u"true"_s);
        QCOMPARE(theme().fill(u"tileHatchingFilter"_s), Fill());
    }

    void aThemeReplacesWhatItNames()
    {
        // The value 99 marks entries that must not show through. The icon background takes the 2
        // of percentageUnansweredIndicator instead, while contentIconFill and mainAreaFill_Down
        // keep their defaults. Other values spread to names not listed here: the 1 of
        // themeFontColor also reaches noneAreaFontColor, and the 3 reaches
        // newsNarrowOverlayBackgroundFill.
        m_page.showTheme(uR"(
            <Color key="themeFontColor" value="1"/>
            <Color key="percentageUnansweredIndicator" value="2"/>
            <Color key="percentageUnansweredIconBackgroundColor" value="99"/>
            <Gradient key="newsOverlayBackgroundFill" type="solid"><Color value="3" alpha="1"/></Gradient>
            <Gradient key="contentIconFill" type="solid"><Color value="99" alpha="1"/></Gradient>
            <Gradient key="mainAreaFill" type="solid"><Color value="4" alpha="1"/></Gradient>
            <Gradient key="mainAreaBackgroundFill_Down" type="solid"><Color value="99" alpha="1"/></Gradient>
            <Gradient key="themeFill" type="solid"><Color value="5" alpha="1"/></Gradient>
            <Gradient key="professionalDriverThemeFill" type="solid"><Color value="6" alpha="1"/></Gradient>
            <Gradient key="buttonFill_Down" type="solid"><Color value="7" alpha="1"/></Gradient>)"_s);
        QCOMPARE(events, QStringList{u"changed"_s});
        const auto color = [](const char *name) { return theme().color(QString::fromLatin1(name)); };
        QCOMPARE(color("themeFontColor"), 1u);
        QCOMPARE(color("noneAreaFontColor"), 1u);
        QCOMPARE(color("percentageUnansweredIndicator"), 2u);
        QCOMPARE(color("percentageUnansweredIconBackgroundColor"), 2u);
        QCOMPARE(color("newsNarrowOverlayBackgroundFill"), 3u);
        QCOMPARE(color("contentIconFill"), 0x16397Bu);
        QCOMPARE(color("mainAreaFill"), 4u);
        QCOMPARE(color("mainAreaFill_Down"), 0x0C74BEu);
        QCOMPARE(color("themeFill"), 5u);
        StatusManager::instance().goToState(Enum::STATE_BKF_StartScreen);
        QCOMPARE(color("themeFill"), 6u);

        // The change of state above emits signals too, so the list is emptied before the update is
        // measured. An update takes a bare entry without Theme and Group, and its 8 replaces the 7
        // for buttonFill_Down and for buttonSelectedFill_Down, which follows it.
        events.clear();
        const auto update = m_page.callbacks.value(u"updateThemePreview"_s);
        update(uR"(<Gradient key="buttonFill_Down" type="solid"><Color value="8" alpha="1"/></Gradient>)"_s);
        QCOMPARE(color("buttonSelectedFill_Down"), 8u);
        QCOMPARE(events, QStringList{u"changed"_s});
        // What is no XML changes nothing.
        update(u"<Gradient"_s);
        m_page.callbacks.value(u"initializeThemePreview"_s)(u"<Theme>"_s);
        QCOMPARE(color("buttonFill_Down"), 8u);
        QCOMPARE(events, QStringList{u"changed"_s});
    }

    void followsProductAndArea()
    {
        auto &status = StatusManager::instance();
        // Starting from a known product makes the next step a real change of product. Just the
        // first two events are compared, so further ones may follow, but the colors must be
        // announced before the background.
        status.goToState(Enum::STATE_StartScreen);
        events.clear();
        status.goToState(Enum::STATE_BKF_StartScreen);
        QCOMPARE(events.mid(0, 2), (QStringList{u"changed"_s, u"background"_s}));

        const QList<std::pair<QLatin1String, QString>> areas{
            {Enum::STATE_TheoryTraining, u"mainArea"_s},
            {Enum::STATE_AdditionalTraining, u"additionalArea"_s},
            {Enum::STATE_Login, u"noneArea"_s},
        };
        for (const auto &[state, area] : areas) {
            status.goToState(state);
            QCOMPARE(theme().currentArea(), area);
            // The currentAreaFill name is an alias that moves with the state: in STATE_Login it
            // must equal noneAreaFill.
            QCOMPARE(theme().fill(u"currentAreaFill"_s), theme().fill(area + u"Fill"_s));
        }
    }

    void offersBackgrounds_data()
    {
        QTest::addColumn<QString>("available");
        QTest::addColumn<QString>("ofTheSchool");
        QTest::addColumn<QStringList>("offered");
        // The school's background goes first when the list lacks it, as bg007 does here. If it is
        // already in the list, the order stays and nothing is doubled.
        QTest::newRow("one more") << u"bg002;bg003"_s << u"bg007"_s
                                  << QStringList{u"bg007"_s, u"bg002"_s, u"bg003"_s};
        QTest::newRow("one of them") << u"bg002;bg003"_s << u"bg003"_s << QStringList{u"bg002"_s, u"bg003"_s};
        QTest::newRow("only the school's") << QString() << u"bg007"_s << QStringList{u"bg007"_s};
        QTest::newRow("none") << QString() << QString() << QStringList();
    }
    void offersBackgrounds()
    {
        QFETCH(QString, available);
        QFETCH(QString, ofTheSchool);
        // A null value leaves the whole entry out of the XML, which is how the rows with QString()
        // test a missing key. An empty but non-null string would write an entry with an empty
        // value.
        const auto entry = [](const char *key, const QString &value) {
            return value.isNull() ? QByteArray()
                                  : "<Entry Key='" + QByteArray(key) + "' Value='" + value.toUtf8() + "'/>";
        };
        SessionData::applicationFeatures().loadFromXML(
            TestXml("<List>" + entry("Theme.V3.AvailableBackgrounds", available) + "</List>"));
        loadSettings(entry("Theme.V3.DrivingSchoolBackground", ofTheSchool));
        theme().initialize();
        QTEST(theme().arrBackgrounds(), "offered");
        // The list was last emptied in init(), so this covers the loading as well as initialize():
        // one background, then one initialized, and no changed.
        QCOMPARE(events, (QStringList{u"background"_s, u"initialized"_s}));
    }

    void theBackgroundIsTheStudentsChoice()
    {
        auto &status = StatusManager::instance();
        status.goToState(Enum::STATE_StartScreen);
        QCOMPARE(theme().currentBackground(), u"bg001"_s);
        events.clear();
        // Setting the background that is already current must stay silent, so the two calls
        // together give one event.
        theme().setCurrentBackground(u"bg001"_s);
        theme().setCurrentBackground(u"bg004"_s);
        QCOMPARE(events, QStringList{u"background"_s});
        QCOMPARE(theme().currentBackground(), u"bg004"_s);
        status.goToState(Enum::STATE_BKF_StartScreen);
        // The choice of bg004 belongs to the product it was made in; the other one still shows its
        // own default.
        QCOMPARE(theme().currentBackground(), u"bg049"_s);

        status.goToState(Enum::STATE_StartScreen);
        events.clear();
        // Logging off drops the student's choice even when the login is kept, so bg001 returns,
        // announced by a single background event.
        status.logOff({.keepsLogin = true});
        QCOMPARE(events, QStringList{u"background"_s});
        QCOMPARE(theme().currentBackground(), u"bg001"_s);
    }

    // Roadlens has a fill of its own, the default of roadlensAreaFill, but shares the font color
    // of the theme. An empty command falls back to the default themeFill, 0x183E7A.
    void productsHaveTheirColors()
    {
        QCOMPARE(theme().getProductFontColor(Enum::COMMAND_Roadlens), 0x183E7Au);
        QCOMPARE(theme().getProductFill(Enum::COMMAND_Roadlens), Fill(0xA42F2D));
        QCOMPARE(theme().getProductArrowFill(Enum::COMMAND_FurtherTraining), Fill(0x75B62C));
        QCOMPARE(theme().getProductFill({}), Fill(0x183E7A));
    }

    void whatItTracesIsATheme()
    {
        m_page.showTheme(uR"(<Gradient key="tileFooterFill" type="linear"><Color value="1"/></Gradient>)"_s);
        const auto before = theme().entries();
        const auto logger = std::make_shared<RecordingLogger>();
        Log4Flex::addLogger(logger);
        Log4Flex::isDebugLogEnabled = Log4Flex::isErrorLogEnabled = true;
        theme().traceTheme();
        // Copied now because the second trace overwrites it. The radial gradient that follows
        // cannot be written as XML and logs a message instead; it also moves the theme away from
        // the traced one, so that loading the trace has something to restore.
        const QString trace = logger->last;
        m_page.showTheme(uR"(<Gradient key="tileFooterFill" type="radial"><Color value="1"/></Gradient>)"_s);
        theme().traceTheme();
        // Logging is put back before the first QCOMPARE, since a failing one returns at once and
        // would leave the flags and the logger in place for later tests.
        Log4Flex::isDebugLogEnabled = Log4Flex::isErrorLogEnabled = false;
        Log4Flex::removeAllLoggers();
        QCOMPARE(logger->last, u"Not implemented!"_s);

        const TestXml written(trace.toUtf8());
        const pugi::xml_node root = written;
        QCOMPARE(root.select_nodes("Group").size(), 27u);
        QCOMPARE(root.select_nodes("Group/*").size(), 229u);
        // Colors are written in decimal: 16777215 is 0xFFFFFF.
        QCOMPARE(Xml::toString(root.select_node("//*[@key='commandFontColor']").node()),
                 uR"(<Color key="commandFontColor" value="16777215"/>)"_s);
        m_page.callbacks.value(u"initializeThemePreview"_s)(trace);
        auto after = theme().entries();
        // It has no entry of its own in theme files.
        after[u"dividerLightFill"_s] = before[u"dividerLightFill"_s];
        QCOMPARE(after, before);
    }

private:
    TestApplication m_application;
    // Installed just during initTestCase(), but a member because its callbacks are used by the
    // tests until the end of the run.
    DesignPage m_page;
};

QTEST_GUILESS_MAIN(TestThemeManager)
#include "tst_ThemeManager.moc"
