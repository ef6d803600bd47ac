/*
 * Checks how settings are read from the list of the service, how changes by the student wait until
 * the service confirms them, and which values stay with the device. Helpers build a SettingList
 * from a map and read the pending changes back into one, so the tests compare plain maps. A change
 * belongs to the account logged in when it was made and survives log-offs until its own
 * confirmation. Signals wait for the frame clock, which the tests advance by hand.
 */
#include <QSignalSpy>
#include <QTest>

#include "ApplicationFeatureContainer.h"
#include "ConfigContainer.h"
#include "IDataCache.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StringTableContainer.h"
#include "Student.h"
#include "TestApplication.h"
#include "TestStorage.h"
#include "TestXml.h"

using namespace Qt::StringLiterals;

namespace {

using Settings = QMap<QString, QString>;

SettingContainer &settings()
{
    return SessionData::settings();
}

// Sends the values through the same XML form the service uses. An empty map still makes a list,
// and loading that resets the settings to their defaults.
void load(const Settings &values)
{
    pugi::xml_document document;
    pugi::xml_node list = document.append_child("SettingList");
    for (const auto &[key, value] : values.toStdMap()) {
        pugi::xml_node setting = list.append_child("Setting");
        Xml::setAttribute(setting, "Key", key);
        Xml::setAttribute(setting, "Value", value);
    }
    settings().loadFromXML(list);
}

// The student comes first because changes are kept per account: loading the settings brings back
// what is still pending for the account known at that moment.
void logIn(const QByteArray &account, const Settings &values = {})
{
    SessionData::student().loadFromXML(TestXml("<StudentData AccountId='" + account + "'/>"));
    load(values);
}

// Asks for the pending changes without confirming them, so calling this leaves them pending.
Settings pending()
{
    Settings result;
    pugi::xml_document document;
    // With nothing pending the text is null and the result stays an empty map.
    if (Xml::parse(document, settings().pendingSettings().text.toUtf8()))
        for (const pugi::xml_node &setting : document.child("SettingList").children("Setting"))
            result.insert(Xml::text(setting, "Key"), Xml::text(setting, "Value"));
    return result;
}

} // namespace

using Read = std::function<QVariant()>;
// QTest stores column values by meta type, so the function type must be declared before a test
// uses it as a column, and outside any namespace.
Q_DECLARE_METATYPE(Read)

class TestSettingContainer : public QObject
{
    Q_OBJECT

private slots:
    void init()
    {
        // With the manual clock, collected change signals go out only when a test calls advance().
        FrameClock::instance().setManual(true);
        m_storage = std::make_unique<TestStorage>();
    }
    void cleanup()
    {
        SessionData::reset(false);
        SessionData::config().resetKeys();
        // The storage goes last, so that the resets above still find it in place.
        m_storage.reset();
    }

    void readsWhatTheServiceSends_data()
    {
        QTest::addColumn<Settings>("sent");
        QTest::addColumn<Read>("read");
        QTest::addColumn<QVariant>("expected");
        // QTest insists that a streamed value has exactly the type of its column. The parameters
        // turn plain booleans, numbers, texts and lambdas into QVariant and Read first.
        const auto row = [](const char *name, const Settings &sent, const Read &read,
                            const QVariant &expected) { QTest::newRow(name) << sent << read << expected; };
        const Read accepted = [] { return QVariant(settings().studentAGBAccepted()); };
        row("flag", {{u"Student.AGBAccepted"_s, u"true"_s}}, accepted, true);
        row("lower case", {{u"student.agbaccepted"_s, u"true"_s}}, accepted, true);
        // The flag is expected to stay on with the value 0, while FALSE in capitals turns it off
        // in the next row.
        row("underscore", {{u"Student_AGBAccepted"_s, u"0"_s}}, accepted, true);
        row("off", {{u"Student.AGBAccepted"_s, u"FALSE"_s}}, accepted, false);

        const Read streaming = [] { return QVariant(settings().urlAzureStreaming()); };
        row("address", {{u"URL.AzureStreaming"_s, u"https://a/"_s}}, streaming, u"https://a"_s);
        row("address with two slashes", {{u"URL.AzureStreaming"_s, u"https://a//"_s}}, streaming,
            u"https://a/"_s);

        const Read reserve = [] { return QVariant(settings().generalOfflineReserveCount()); };
        const Read full = [] { return QVariant(settings().generalOfflineFullCount()); };
        // The reserve is a third of the stock, 60 of 180. For a stock of 7 a third is 2.33 and 3
        // is expected, so it is not rounded down.
        row("reserve of the default stock", {}, reserve, 60.0);
        row("full default stock", {}, full, 180.0);
        row("small reserve", {{u"General.OfflineQuestionCount"_s, u"7"_s}}, reserve, 3.0);
        row("small full stock", {{u"General.OfflineQuestionCount"_s, u"7"_s}}, full, 7.0);

        const Read exams = [] { return QVariant(settings().studentForecastMaxExamToStatusGreenCount()); };
        // A huge number is capped at 1000, and a text that is no number gives the default of 3.
        row("endless count", {{u"Student.ForecastMaxExamToStatusGreenCountV2"_s, u"1e15"_s}}, exams, 1000.0);
        row("no count", {{u"Student.ForecastMaxExamToStatusGreenCountV2"_s, u"many"_s}}, exams, 3.0);

        const Read progress = [] { return QVariant(settings().hopscotTotalProgress()); };
        row("decimal comma", {{u"Student.HopscotTotalProgress"_s, u"12,5"_s}}, progress, 12.5);

        const Read packages = [] { return QVariant(settings().customizingEnablePracticalPackage()); };
        // The products are separated by semicolons, and it is enough that one of them is the
        // application type, which the test sets to Ascent.
        row("packages of the application type",
            {{u"Customizing.PracticalPackageProducts"_s, u"Summit;Ascent"_s}}, packages, true);
        row("packages of others", {{u"Customizing.PracticalPackageProducts"_s, u"Tidepass"_s}}, packages,
            false);

        const Read passed = [] { return QVariant(settings().studentTheoreticalTestPassed()); };
        row("passed", {{u"Student.TheoreticalTestPassed"_s, u"true"_s}}, passed, true);
        row("passed but ignored",
            {{u"Student.TheoreticalTestPassed"_s, u"true"_s},
             {u"Student.IgnoreTheoreticalTestPassed"_s, u"true"_s}},
            passed, false);
        row(
            "academy", {{u"General.IsAcademy"_s, u"true"_s}},
            [] { return QVariant(settings().evalPoint1Type()); }, u"Academy"_s);
        // The day comes before the month: 04.05. is 4 May, not 5 April.
        row(
            "date", {{u"Eval.Topic3UnlockDate"_s, u"04.05.2026 14:05"_s}},
            [] { return QVariant(settings().evalTopic3UnlockDate()); },
            QDateTime(QDate(2026, 5, 4), QTime(14, 5)));
    }
    void readsWhatTheServiceSends()
    {
        QFETCH(Settings, sent);
        QFETCH(Read, read);
        // The application type has to be known before the values are read, as the rows about
        // packages compare against it.
        SessionData::applicationFeatures().loadFromXML(
            TestXml("<L><F Key='ApplicationType' Value='Ascent'/></L>"));
        load(sent);
        QTEST(read(), "expected");
    }

    void packagesAreOffUntilSchoolsTurnThemOn()
    {
        SessionData::applicationFeatures().loadFromXML(TestXml("<L><F Key='ApplicationType' Value=''/></L>"));
        // The service sent no list of products here, so the default alone has to keep the packages
        // off.
        load({});
        QVERIFY(!settings().customizingEnablePracticalPackage());
    }

    void bringsDefaultsBackWithEachList()
    {
        load({{u"Student.LastCalendarView"_s, u"month"_s}, {u"Student.StatusGreen"_s, u"80"_s}});
        QCOMPARE(settings().lastCalendarView(), u"month"_s);
        // The second list names neither setting, so both must fall back to week and 97 instead of
        // keeping month and 80 from the first.
        load({});
        QCOMPARE(settings().lastCalendarView(), u"week"_s);
        QCOMPARE(settings().studentStatusGreen(), 97.0);
    }

    void keepsChangesUntilTheServiceHasThem()
    {
        logIn("42", {{u"Student.LastCalendarView"_s, u"week"_s}});
        settings().setLastCalendarView(u"month"_s);
        settings().setStudentVolume(40);
        const Settings expected{{u"Student.LastCalendarView"_s, u"month"_s}, {u"Student.Volume"_s, u"40"_s}};
        QCOMPARE(pending(), expected);

        // The service does not know them yet.
        load({{u"Student.LastCalendarView"_s, u"week"_s}, {u"Student.Volume"_s, u"100"_s}});
        // The list just loaded still says week, but the unsent change wins. Otherwise any load
        // before the upload would undo what the student chose.
        QCOMPARE(settings().lastCalendarView(), u"month"_s);

        // A request that never ends well, a log-off and another student change nothing about that.
        settings().pendingSettings();
        SessionData::reset(true);
        // Nobody is logged in now, so nothing is offered for sending, although the changes of
        // account 42 are still kept.
        QVERIFY(pending().isEmpty());
        logIn("43");
        QVERIFY(pending().isEmpty());
        // Account 43 gets the default of 100, not the 40 that account 42 chose.
        QCOMPARE(settings().studentVolume(), 100.0);
        SessionData::reset(true);
        logIn("42");
        // This login loads an empty list, so month can only come from the kept changes.
        QCOMPARE(settings().lastCalendarView(), u"month"_s);
        QCOMPARE(pending(), expected);
    }

    void forgetsOnlyWhatWasConfirmed()
    {
        logIn("42");
        settings().setLastCalendarView(u"month"_s);
        settings().setStudentVolume(40);
        // Holds what goes out with this request: month and a volume of 40. The volume of 50 set
        // next is not part of it.
        const PendingSettings sent = settings().pendingSettings();
        settings().setStudentVolume(50);
        // The answer may come after the student has logged off.
        SessionData::reset(true);
        sent.confirm();
        logIn("42");
        // The confirmation covered month and 40. The calendar view is done, but the volume has
        // become 50 since then and must be sent again.
        QCOMPARE(pending(), (Settings{{u"Student.Volume"_s, u"50"_s}}));
        settings().pendingSettings().confirm();
        // Once everything is confirmed the text is null, not a list without entries.
        QVERIFY(settings().pendingSettings().text.isNull());
    }

    void knowsConfirmedChangesWithoutTheNetwork()
    {
        SessionData::config().set(u"mobile"_s, u"true"_s);
        IDataCache::reset();
        logIn("42", {{u"Student.LastCalendarView"_s, u"week"_s}, {u"Student.StatusGreen"_s, u"80"_s}});
        settings().setLastCalendarView(u"month"_s);
        settings().pendingSettings().confirm();
        // Forgets the values in memory, so that the checks below can only be met by the stored
        // file.
        settings().cleanup();

        // The service sent week, so month in this file shows that a confirmation also updates the
        // stored list. The 80 shows that the other values stay in it.
        const TestXml stored(FileUtil::read(m_storage->path(u"data/null/SettingList.dat"_s)));
        settings().loadFromXML(stored);
        // Stands before the checks because a failing QCOMPARE leaves the function at once and
        // would skip it.
        IDataCache::reset();
        QCOMPARE(settings().lastCalendarView(), u"month"_s);
        QCOMPARE(settings().studentStatusGreen(), 80.0);
    }

    void keepsEachSettingOnceWithItsLatestValue()
    {
        const TestApplication application;
        // Made before any login, so it must be gone once the settings of account 42 are loaded.
        settings().setStudentIntroPlayed(true);
        logIn("42");
        QVERIFY2(!settings().studentIntroPlayed(),
                 "a change before the settings are there is none of the account");
        // Lets the signal caused by the login pass before the spy starts to count.
        FrameClock::instance().advance();

        QSignalSpy changes(&settings(), &SettingContainer::change);
        // The calendar view is already week by default, so setting it again neither signals nor
        // leaves anything to send.
        settings().setLastCalendarView(u"week"_s);
        FrameClock::instance().advance();
        QVERIFY(changes.isEmpty());
        QVERIFY(pending().isEmpty());

        settings().setLastCalendarView(u"month"_s);
        // Back at the initial value, yet still pending: the key was changed, and its latest value
        // is what the service must get.
        settings().setLastCalendarView(u"week"_s);
        const QDateTime date(QDate(2026, 5, 4), QTime(14, 5));
        settings().setEvalTopic3UnlockDate(date);
        // The unlock date can be set only once; the later day is ignored and 04.05.2026 stays.
        settings().setEvalTopic3UnlockDate(date.addDays(1));
        // One call fills two settings, the Lkw key with the first argument and the Bus key with
        // the second.
        settings().setStudentNewsFilter(true, false);
        FrameClock::instance().advance();
        // All the changes since the last frame are announced by a single signal.
        QCOMPARE(changes.size(), 1);
        QCOMPARE(pending(), (Settings{{u"Student.LastCalendarView"_s, u"week"_s},
                                      {u"Eval.Topic3UnlockDate"_s, u"04.05.2026 14:05"_s},
                                      {u"Student.NewsFilterLkw"_s, u"true"_s},
                                      {u"Student.NewsFilterBus"_s, u"false"_s}}));
    }

    void leavesTheVolumeToThePhone()
    {
        SessionData::config().set(u"mobile"_s, u"true"_s);
        logIn("42", {{u"Student.Volume"_s, u"30"_s}});
        settings().setStudentVolume(40);
        // On a phone neither the 30 from the service nor the 40 from the setter counts, and
        // nothing is left to send.
        QCOMPARE(settings().studentVolume(), 100.0);
        QVERIFY(pending().isEmpty());
    }

    void keepsValuesOfTheDevice()
    {
        SettingContainer first;
        QVERIFY(first.localQMVIdentifier().isNull());
        QCOMPARE(first.localDefaultDynamicStreamIndex(), -1);
        first.setLocalQMVIdentifier(u"42.5.1.3"_s);
        first.setLocalNVQMVIdentifier(u"42.NV"_s);
        // Clearing must be stored too: the second container has to find null here, not the value
        // set one line earlier.
        first.setLocalNVQMVIdentifier({});
        first.setLocalDefaultDynamicStreamIndex(3);
        first.setLocalUseStreamingQuestionVideo(true);

        // A new container shares no members with the first, so whatever it knows was read from the
        // storage.
        const SettingContainer second;
        QCOMPARE(second.localQMVIdentifier(), u"42.5.1.3"_s);
        QVERIFY(second.localNVQMVIdentifier().isNull());
        QCOMPARE(second.localDefaultDynamicStreamIndex(), 3);
        QVERIFY(second.localUseStreamingQuestionVideo());
    }

    void choosesTheVideoPlayerByTheSystem_data()
    {
        QTest::addColumn<int>("level");
        QTest::addColumn<QVariant>("chosen");
        QTest::addColumn<bool>("expected");
        // Without a choice the system level decides: 19 gives false and 21 gives true. At 28 even
        // an explicit yes is overruled, and -1 stands for a system other than Android.
        QTest::newRow("old") << 19 << QVariant() << false;
        QTest::newRow("from the setting on") << 21 << QVariant() << true;
        QTest::newRow("chosen") << 21 << QVariant(false) << false;
        QTest::newRow("new, whatever was chosen") << 28 << QVariant(true) << false;
        QTest::newRow("another system") << -1 << QVariant() << false;
    }
    void choosesTheVideoPlayerByTheSystem()
    {
        QFETCH(int, level);
        QFETCH(QVariant, chosen);
        struct Android : TestApplication
        {
            // Starts at 21, where a choice has effect, and is moved to the level of the row after
            // the choice was made. The container therefore has to ask for the level when it is
            // read.
            int level = 21;
            int androidAPILevel() const override { return level; }
        } application;
        SettingContainer container;
        // An invalid variant means that nothing was chosen. Converting it would store a false that
        // nobody picked.
        if (chosen.isValid())
            container.setLocalUseNativeAndroidVideo(chosen.toBool());
        application.level = level;
        QTEST(container.localUseNativeAndroidVideo(), "expected");
    }

private:
    // Held by pointer so that each test starts with a storage of its own.
    std::unique_ptr<TestStorage> m_storage;
};

QTEST_GUILESS_MAIN(TestSettingContainer)
#include "tst_SettingContainer.moc"
