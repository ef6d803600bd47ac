/*
 * Lays out the start screens in a Viewer for many editions and accounts, compares which tiles
 * stand where, and then checks which message comes up after a while and what answering it does. A
 * test usually creates a UiTest, sets the edition, logs in, goes to a state and only then shows
 * the Viewer, so that the screen is built from the session as prepared. Account, state and edition
 * live in shared objects that cleanup() puts back. Time stands still unless a test adds to
 * m_elapsed and draws frames.
 */
#include <QTest>

#include "ApplicationFeatureContainer.h"
#include "Base/RecordingScreen.h"
#include "Base/TestDataProvider.h"
#include "Base/TestEdition.h"
#include "Base/TestXml.h"
#include "DateUtil.h"
#include "ElapsedClock.h"
#include "Enum.h"
#include "FlashCard.h"
#include "PracticeDataContainer.h"
#include "PracticeQuestionContainer.h"
#include "RequestManager.h"
#include "SettingContainer.h"
#include "StringTableContainer.h"
#include "StringTableSymbols.h"
#include "Student.h"
#include "TileBase.h"
#include "TileCommands.h"
#include "UiTest.h"
#include "Viewer.h"

using namespace Enum;
using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

class TestStartScreen : public QObject
{
    Q_OBJECT

private:
    static StatusManager &status() { return StatusManager::instance(); }

    /// See UiTest::loadAccount().
    static void logIn(const QString &account)
    {
        // Starts from empty settings, so that a second logIn() in one test does not inherit values
        // of the first.
        SessionData::settings().loadFromXML(TestXml("<L/>"));
        // Off unless the account text turns it on; rows that expect the OfflineMode tile set it
        // themselves.
        SessionData::settings().set(u"General.OfflineModeEnabled"_s, u"false"_s);
        // What schools usually have on comes first.
        UiTest::loadAccount(u"MainMenu.PracticeQuestionnaires=true MainMenu.TestSimulation=true "
                            "ShowQuestion=true "_s +
                            account);
    }

    // The account must be logged in before, so the Viewer is built for it. In this size the tiles
    // share 1024 by 446 pixels: two columns of 502 with a gap of 20, and rows of 290 and 136 with
    // the same gap.
    static QQuickItem *showScreen(UiTest &t)
    {
        status().goToState(STATE_StartScreen);
        return t.show("Viewer { width: 1064; height: 600 }");
    }

    // Walks down the item tree in child order and stops at a tile, so nothing inside a tile is
    // looked at. Hidden tiles would be listed too, as visibility is not checked.
    static void findTiles(const QQuickItem *item, QList<TileBase *> &tiles)
    {
        const auto children = item->childItems();
        for (QQuickItem *child : children) {
            if (auto *tile = qobject_cast<TileBase *>(child))
                tiles += tile;
            else
                findTiles(child, tiles);
        }
    }
    // Keeps the order of the tree, which aRebuildKeepsTheTiles() relies on when it compares lists
    // of pointers.
    static QList<TileBase *> tiles(const QQuickItem *screen)
    {
        QList<TileBase *> tiles;
        findTiles(screen, tiles);
        return tiles;
    }
    /// One line for each tile: its command, place and size.
    static QStringList arrangement(const QQuickItem *screen)
    {
        QStringList lines;
        for (const TileBase *tile : tiles(screen)) {
            // A line reads, for example, "AdditionalTraining 522,0 502x136". Of the command only
            // what follows the last dot is taken, or all of it when there is no dot.
            lines += u"%1 %2,%3 %4x%5"_s.arg(tile->command().section(u'.', -1))
                         .arg(tile->x())
                         .arg(tile->y())
                         .arg(tile->width())
                         .arg(tile->height());
        }
        // The expected lists must be sorted in the same way, by character code: capitals come
        // before small letters, as with ExamSimulation before bGQ_AdditionalTraining.
        lines.sort();
        return lines;
    }

private slots:
    // Replaces both clocks by members of this class, so that no test depends on the day it runs or
    // has to sit out a delay in real time.
    void init()
    {
        m_now = QDateTime({2026, 5, 1}, {9, 0});
        DateUtil::setClock([this] { return m_now; });
        // Read anew at each call, so adding to m_elapsed is enough to let time pass. Nothing sets
        // it back between tests; they count on differences, not on its value.
        ElapsedClock::setClock([this] { return m_elapsed; });
    }
    // Runs after a failed test as well, which keeps its state, account and edition out of the next
    // one. The clock lambdas hold a pointer to this object, so they are taken out too.
    void cleanup()
    {
        status().setOfflineMode(false);
        status().clearStates();
        SessionData::reset(false);
        setEdition({});
        DateUtil::setClock({});
        ElapsedClock::setClock({});
    }

    // Both screens have the same four places; only the topics and the additional training carry
    // other commands.
    void professionalDriversHaveTheirOwn_data()
    {
        QTest::addColumn<QString>("state");
        QTest::addColumn<QStringList>("tiles");
        QTest::newRow("initial qualification")
            << QString(STATE_bGQ_StartScreen)
            << QStringList{u"BGQTopics 0,0 502x290"_s, u"DrivingSchoolLogo 522,310 502x136"_s,
                           u"ExamSimulation 522,0 502x290"_s, u"bGQ_AdditionalTraining 0,310 502x136"_s};
        QTest::newRow("further training")
            << QString(STATE_BKF_StartScreen)
            << QStringList{u"BKFTopics 0,0 502x290"_s, u"BKF_AdditionalTraining 0,310 502x136"_s,
                           u"DrivingSchoolLogo 522,310 502x136"_s, u"ExamSimulation 522,0 502x290"_s};
    }
    void professionalDriversHaveTheirOwn()
    {
        QFETCH(QString, state);
        UiTest t;
        setEdition({});
        logIn(u"NVQMV=1"_s);
        status().goToState(STATE_ProductSelection);
        status().goToState(state);
        const QQuickItem *screen = t.show("Viewer { width: 1064; height: 600 }");
        t.frame();
        QTEST(arrangement(screen), "tiles");
    }

    /// Nothing else leads back into an exam that was left before it was rated.
    void professionalDriversFindTheirExams()
    {
        UiTest t(true);
        setEdition({});
        logIn(u"NVQMV=1"_s);
        status().goToState(STATE_bGQ_StartScreen);
        t.show("Viewer { width: 960; height: 640 }");
        // Found by its shown text, not by its command, so this string table entry has to stay on
        // the tile.
        t.tap(t.find(SessionData::stringTable().getText(u"Question.CurrentLearningState"_s)));
        // The dashboard is a flag beside the state: it opens with the exams first while the
        // current state stays the start screen.
        QVERIFY(status().showDashboard());
        QVERIFY(status().showDashboardExamMenuFirst());
        QCOMPARE(status().currentState(), QString(STATE_bGQ_StartScreen));
    }

    // A row gives the edition, the account text and the sorted lines that arrangement() must
    // return. Pairs in the account text win over the same ones that logIn() puts before them, such
    // as MainMenu.TestSimulation.
    void tilesFollowEditionAndAccount_data()
    {
        QTest::addColumn<QString>("edition");
        QTest::addColumn<QString>("account");
        QTest::addColumn<QStringList>("tiles");
        const QString meridan = ApplicationKey_ZUKT;
        // Ends with a space so that further pairs can follow directly.
        const char *offline = "General.OfflineModeEnabled=true ";
        // Names the row after its edition and account, so that a failure tells at once what was
        // logged in.
        const auto row = [](const QString &edition, const QByteArray &account, const QStringList &tiles) {
            QTest::addRow("%s %s", qPrintable(edition), account.data())
                << edition << QString::fromLatin1(account) << tiles;
        };
        // Three tiles: a large one on the left and two small ones beside it, whose heights and gap
        // give the 292 (136 + 20 + 136).
        row(meridan, "ApplicationType=Ascent",
            {u"AdditionalTraining 522,0 502x136"_s, u"DrivingSchoolLogo 522,156 502x136"_s,
             u"TheoryTraining 0,0 502x292"_s});
        // A fourth tile brings the second row at 290 + 20 = 310. The Roadlens role adds no tile of
        // its own in this edition, unlike in the rows below with an empty one.
        row(meridan, "ApplicationType=Ascent General.InteractiveBookEnabled=true Roles=RoadlensStudent",
            {u"AdditionalTraining 0,310 502x136"_s, u"DrivingSchoolLogo 522,310 502x136"_s,
             u"EbookTraining 0,0 502x290"_s, u"TheoryTraining 522,0 502x290"_s});
        row({}, "ApplicationType=Summit",
            {u"AdditionalTraining 522,0 502x136"_s, u"DrivingSchoolLogo 522,156 502x136"_s,
             u"GuidedTraining 0,0 502x292"_s});
        // Nothing can play them.
        row({}, "ApplicationType=Summit Interactive.360Videos=true",
            {u"AdditionalTraining 522,0 502x136"_s, u"DrivingSchoolLogo 522,156 502x136"_s,
             u"GuidedTraining 0,0 502x292"_s});
        // OfflineMode and the logo halve one place: 241 + 20 + 241 = 502.
        row({}, offline + QByteArray("ApplicationType=Summit"),
            {u"AdditionalTraining 522,0 502x136"_s, u"DrivingSchoolLogo 783,156 241x136"_s,
             u"GuidedTraining 0,0 502x292"_s, u"OfflineMode 522,156 241x136"_s});
        row({}, offline + QByteArray("ApplicationType=Ascent Interactive.BreakingDistance=true"),
            {u"AdditionalTraining 0,310 502x136"_s, u"DrivingSchoolLogo 783,310 241x136"_s,
             u"OfflineMode 522,310 241x136"_s, u"PraxisTraining 522,0 502x290"_s,
             u"TheoryTraining 0,0 502x290"_s});
        // With QMV=1 the same place holds MediaCache instead of OfflineMode.
        row({}, offline + QByteArray("ApplicationType=Summit QMV=1"),
            {u"AdditionalTraining 522,0 502x136"_s, u"DrivingSchoolLogo 783,156 241x136"_s,
             u"GuidedTraining 0,0 502x292"_s, u"MediaCache 522,156 241x136"_s});
        row({}, "ApplicationType=Tidepass",
            {u"AdditionalTraining 0,310 502x136"_s, u"DrivingSchoolLogo 522,310 502x136"_s,
             u"PracticeByKnowledge 0,0 502x290"_s, u"TestSimulation 522,0 502x290"_s});
        // The role changes both large tiles, not just one: TheoryTraining and Roadlens stand where
        // PracticeByKnowledge and TestSimulation were.
        row({}, "ApplicationType=Tidepass Roles=RoadlensStudent",
            {u"AdditionalTraining 0,310 502x136"_s, u"DrivingSchoolLogo 522,310 502x136"_s,
             u"Roadlens 522,0 502x290"_s, u"TheoryTraining 0,0 502x290"_s});
        // Once the theory test is passed, ShowQuestion takes the place of AdditionalTraining.
        row({}, "ApplicationType=Summit Student.TheoreticalTestPassed=true",
            {u"DrivingSchoolLogo 522,156 502x136"_s, u"GuidedTraining 0,0 502x292"_s,
             u"ShowQuestion 522,0 502x136"_s});
        row({}, "ApplicationType=IntermediateExaminationSystem Student.TopicSheetEnabled=false",
            {u"DrivingSchoolLogo 522,156 502x136"_s, u"ShowQuestion 522,0 502x136"_s,
             u"TestSimulation 0,0 502x292"_s});
        // Swiftscan keeps AdditionalTraining after a passed test, unlike Summit above.
        row({}, "ApplicationType=Swiftscan Student.TheoreticalTestPassed=true",
            {u"AdditionalTraining 522,0 502x136"_s, u"DrivingSchoolLogo 522,156 502x136"_s,
             u"TestSimulation 0,0 502x292"_s});
        // A guest has what the account brings, and no tile that leads nowhere.
        row({}, "ApplicationType=MidwayGuest",
            {u"DrivingSchoolLogo 522,0 502x292"_s, u"ShowQuestion 0,0 502x292"_s});
        // A guest's extra tile, here and in the next row, takes the large place and moves
        // ShowQuestion to the right column.
        row({}, "ApplicationType=MidwayGuest Roles=RoadlensStudent",
            {u"DrivingSchoolLogo 522,156 502x136"_s, u"Roadlens 0,0 502x292"_s,
             u"ShowQuestion 522,0 502x136"_s});
        row({}, "ApplicationType=MidwayGuest Interactive.BreakingDistance=true",
            {u"DrivingSchoolLogo 522,156 502x136"_s, u"PraxisTraining 0,0 502x292"_s,
             u"ShowQuestion 522,0 502x136"_s});
        // What is switched off leaves its place to the others.
        const QByteArray noExam = "MainMenu.TestSimulation=false ApplicationType=";
        // Two tiles stand side by side, both at the full height of 292.
        row({}, noExam + "Swiftscan",
            {u"AdditionalTraining 0,0 502x292"_s, u"DrivingSchoolLogo 522,0 502x292"_s});
        row({}, noExam + "Tidepass",
            {u"AdditionalTraining 522,0 502x136"_s, u"DrivingSchoolLogo 522,156 502x136"_s,
             u"PracticeByKnowledge 0,0 502x292"_s});
        row({}, noExam + "Tidepass MainMenu.PracticeQuestionnaires=false",
            {u"AdditionalTraining 0,0 502x292"_s, u"DrivingSchoolLogo 522,0 502x292"_s});
        // With nothing left to learn from, even the logo goes and the list is empty.
        row({}, noExam + "Ascent MainMenu.PracticeQuestionnaires=false ShowQuestion=false", {});
        // OfflineMode no longer shares a place with the logo but fills the free one below
        // TheoryTraining.
        row({}, offline + noExam + "Ascent ShowQuestion=false Interactive.BreakingDistance=true",
            {u"DrivingSchoolLogo 522,310 502x136"_s, u"OfflineMode 0,310 502x136"_s,
             u"PraxisTraining 522,0 502x290"_s, u"TheoryTraining 0,0 502x290"_s});
        // With no small tile beside it, the logo spans the whole 1024.
        row(meridan, noExam + "Ascent ShowQuestion=false General.InteractiveBookEnabled=true",
            {u"DrivingSchoolLogo 0,310 1024x136"_s, u"EbookTraining 0,0 502x290"_s,
             u"TheoryTraining 522,0 502x290"_s});
        row({}, "ApplicationType=Folio", {});
    }
    // Edition and configuration are set before the Viewer exists, as the tiles are read right
    // after it is shown. An empty list must bring the log-off button, and any tile must keep it
    // away.
    void tilesFollowEditionAndAccount()
    {
        QFETCH(QString, edition);
        QFETCH(QString, account);
        QFETCH(QStringList, tiles);
        UiTest t;
        setEdition(edition);
        SessionData::config().set(u"mobile"_s, u"true"_s);
        logIn(account);
        QCOMPARE(arrangement(showScreen(t)), tiles);
        // Nobody is left with an empty screen.
        QCOMPARE(t.part<QQuickItem>("btnLogOff") != nullptr, tiles.isEmpty());
    }

    void aQuickTrainingAndAPrizeDrawTakeTheSlots()
    {
        UiTest t;
        setEdition({});
        SessionData::config().set(u"mobile"_s, u"true"_s);
        logIn(
            u"QMV=1 LicenseClassesKeys=B ApplicationType=Tidepass HopscotV2=true General.HPSEnabled=true General.TidepassHPSEnabled=true"_s);
        const QQuickItem *screen = showScreen(t);
        // Three tiles in one row: 3 * 328 + 2 * 20 = 1024.
        const QStringList bottomRow{u"AdditionalTraining 0,310 328x136"_s,
                                    u"DrivingSchoolLogo 696,310 328x136"_s, u"Hopscot 348,310 328x136"_s};
        // These three come first in the sorted lines, so first(3) picks the bottom row; whatever
        // stands above it is not compared.
        QCOMPARE(arrangement(screen).first(3), bottomRow);
    }

    // The first product takes 502 of the width and the others share the rest: one gets 502, two
    // get 241 each with a gap of 20. An account with a single product passes by the selection and
    // sees its start screen.
    void productsShareTheRow_data()
    {
        QTest::addColumn<QString>("account");
        QTest::addColumn<QStringList>("tiles");
        QTest::newRow("two") << u"QMV=1 LicenseClassesKeys=C"_s
                             << QStringList{u"ProfessionalDriverNews 522,0 502x446"_s,
                                            u"Tarnwick 0,0 502x446"_s};
        QTest::newRow("three") << u"QMV=1 NVQMV=1"_s
                               << QStringList{u"BrindleCheck 522,0 241x446"_s,
                                              u"ProfessionalDriverNews 783,0 241x446"_s,
                                              u"Tarnwick 0,0 502x446"_s};
        QTest::newRow("one: its start screen")
            << u"QMV=1 ApplicationType=Summit"_s
            << QStringList{u"AdditionalTraining 522,0 502x136"_s, u"DrivingSchoolLogo 522,156 502x136"_s,
                           u"GuidedTraining 0,0 502x292"_s};
    }
    void productsShareTheRow()
    {
        QFETCH(QString, account);
        QFETCH(QStringList, tiles);
        UiTest t;
        setEdition({});
        logIn(account);
        status().goToState(STATE_ProductSelection);
        QCOMPARE(arrangement(t.show("Viewer { width: 1064; height: 600 }")), tiles);
    }

    // On a phone the gap is 12: 462 + 12 + 462 = 936 in width and 203 + 12 + 203 = 418 in height.
    void phonesShareTheirWidth()
    {
        UiTest t(true);
        logIn(u"ApplicationType=Ascent"_s);
        status().goToState(STATE_StartScreen);
        const QQuickItem *screen = t.show("Viewer { width: 960; height: 640 }");
        QCOMPARE(arrangement(screen),
                 QStringList({u"AdditionalTraining 474,0 462x203"_s, u"DrivingSchoolLogo 474,215 462x203"_s,
                              u"TheoryTraining 0,0 462x418"_s}));
    }

    // When settings change, the tiles that stay must be the same objects: the lists compare
    // pointers, not contents.
    void aRebuildKeepsTheTiles()
    {
        UiTest t;
        logIn(u"ApplicationType=Ascent"_s);
        const QQuickItem *screen = showScreen(t);
        const QList<TileBase *> before = tiles(screen);
        // Counts each change of a tile's parent, so taking a tile out and putting it back would
        // show even though its pointer is the same.
        int comings = 0;
        for (const TileBase *tile : before)
            connect(tile, &QQuickItem::parentChanged, this, [&] { ++comings; });

        SessionData::settings().setStudentBasicStarted(true);
        t.frame();
        QCOMPARE(tiles(screen), before);
        QCOMPARE(comings, 0);
        // The tile has stayed and still taken on the new title.
        QCOMPARE(before[0]->titleKey(), u"Command.ContinueBasic"_s);

        // The book comes and goes.
        SessionData::settings().set(u"General.InteractiveBookEnabled"_s, u"true"_s);
        SessionData::settings().setStudentPraxisStarted(true);
        t.frame();
        // The book makes four tiles out of three, and the three that were there keep their parent.
        QCOMPARE(tiles(screen).size(), 4);
        QCOMPARE(comings, 0);
        SessionData::settings().set(u"General.InteractiveBookEnabled"_s, u"false"_s);
        SessionData::settings().setStudentPraxisStarted(false);
        t.frame();
        // The same three pointers in the same order once the book has gone.
        QCOMPARE(tiles(screen), before);
    }

    // The places are mirrored within the 1024: a tile at x with width w comes to 1024 - x - w, so
    // TheoryTraining moves from 0 to 522 and the other two from 522 to 0.
    void theOtherDirectionBeginsAtTheOtherSide()
    {
        UiTest t;
        logIn(u"ApplicationType=Ascent"_s);
        SessionData::stringTable().loadFromXML(u"AR"_s, StringTableSymbols().getStringTable(u"AR"_s));
        const QQuickItem *screen = showScreen(t);
        // Switched only after the screen is shown, so the tiles that are already there have to
        // move.
        SessionData::stringTable().setActiveLanguageKey(u"AR"_s);
        t.frame();
        QCOMPARE(arrangement(screen),
                 QStringList({u"AdditionalTraining 0,0 502x136"_s, u"DrivingSchoolLogo 0,156 502x136"_s,
                              u"TheoryTraining 522,0 502x292"_s}));
        // Other tests expect places counted from the left, so the language goes back.
        SessionData::stringTable().setActiveLanguageKey(u"EN"_s);
    }

    void whatNeedsTheServiceIsGreyOffline()
    {
        UiTest t;
        setEdition({});
        SessionData::config().set(u"mobile"_s, u"true"_s);
        logIn(u"ApplicationType=Summit General.OfflineModeEnabled=true"_s);
        const QQuickItem *screen = showScreen(t);
        // Gathers the full commands of the dimmed tiles, in the order of the tree.
        const auto dimmed = [&] {
            QStringList commands;
            for (const TileBase *tile : tiles(screen)) {
                if (tile->dimmed())
                    commands += tile->command();
            }
            return commands;
        };
        status().setOfflineMode(true);
        QVERIFY(status().offlineMode());
        // Of this account's tiles only the logo turns grey. The offline tile stays bright and
        // becomes OnlineMode in the same place, as it is the way back.
        QCOMPARE(dimmed(), QStringList({COMMAND_DrivingSchoolLogo}));
        QVERIFY(arrangement(screen).contains(u"OnlineMode 522,156 241x136"_s));
        status().setOfflineMode(false);
        QCOMPARE(dimmed(), QStringList());
        // The log-off ends it as well, and leads away from a screen that nobody has any more.
        status().setOfflineMode(true);
        status().returnToLogin();
        // The screen object still exists here, but no tile may be left on it.
        QCOMPARE(tiles(screen), {});
    }

    // The rows fix which message wins when several are due: an open exam comes before a forced
    // one, and that before the variants. An empty message means that nothing may be told.
    void tellsTheFirstThingThatIsDue_data()
    {
        QTest::addColumn<QString>("edition");
        QTest::addColumn<QString>("account");
        QTest::addColumn<QString>("message");
        const auto row = [](const char *name, const QString &account, const char *message,
                            const QString &edition = {}) {
            QTest::newRow(name) << edition << account << QString::fromLatin1(message);
        };
        const QString forced = u"MainMenu.TestSimulation=true Student.ForceExam=true "_s;
        const QString variants = u"VariantTrainer=true Student.ForceVariantTraining=true "_s;
        // Left open at its end, so that a row adds the groups already seen. With A;B allowed,
        // having seen A leaves B as new, while B;A leaves nothing, whatever the order.
        const QString packages =
            u"Interactive.PracticalPackages=true General.RestrictPracticalPackageGroups=true "
            "Student.AllowedPracticalPackageGroups=A;B Student.SeenPracticalPackageGroups="_s;
        row("nothing", {}, "");
        row("open exam first", forced + u"OpenExamSimulation=e1"_s, "StartScreen.ResumeExamSimulation");
        row("forced exam", forced + variants, "MainMenu.ForcedExamAvailable2");
        // The same account as in the row before: in this edition the forced exam is passed over
        // and the variants come up instead.
        row("forced exam, this edition", forced + variants, "MainMenu.ForcedVariantTrainingAvailable",
            ApplicationKey_ZUKT);
        row("new packages", packages + u"A"_s, "MainMenu.NewPracticalPackagesAvailable");
        row("seen packages", packages + u"B;A"_s, "");
        row("Arabic, before the service answers", u"Languages=DE;EN;AR"_s, "Info.ArabicVersion");
        row("variants", variants, "MainMenu.ForcedVariantTrainingAvailable");
        // Open at its end too: with false both records are due and the joint text comes, with true
        // just the documents remain.
        const QString own =
            u"Customizing.SelfCaptureDocumentsActive=true Student.DocumentsSelfInfoPointed=false "
            "Customizing.SelfCaptureTheoryLessonActive=true Student.TheoryLessonSelfInfoPointed="_s;
        row("own records", own + u"false"_s, "DocumentTheory.SelfInfo");
        row("own documents", own + u"true"_s, "Document.SelfInfo");
        row("driving videos", u"Roles=RoadlensStudent Interactive.BreakingDistance=true"_s,
            "Info.RoadlensWithPraxis");
        row("driving videos without a tile", u"Roles=RoadlensStudent Interactive.BreakingDistance=true"_s, "",
            ApplicationKey_ZUKT);
        // The second ApplicationType overrides the Ascent that the test puts in front of the
        // account text.
        row("driving videos without the menu",
            u"ApplicationType=MidwayGuest Roles=RoadlensStudent Interactive.BreakingDistance=true"_s, "");
    }
    void tellsTheFirstThingThatIsDue()
    {
        QFETCH(QString, edition);
        QFETCH(QString, account);
        QFETCH(QString, message);
        UiTest t;
        // Collects the messages, so that tests can count them and answer them by calling their
        // yes().
        RecordingScreen screen;
        setEdition(edition);
        logIn(u"ApplicationType=Ascent "_s + account);
        showScreen(t);
        t.frame();
        // Nothing may come at once. Just over a second and two frames later the message has to be
        // there, which is why the clock is moved by 1001 ms below.
        QCOMPARE(screen.messages.size(), 0);
        m_elapsed += 1001ms;
        t.frame();
        t.frame();
        // One message at most, even where the account makes several due.
        QCOMPARE(screen.messages.size(), message.isEmpty() ? 0 : 1);
        if (!message.isEmpty())
            QCOMPARE(screen.messages[0].message, SessionData::stringTable().getText(message));
    }

    /// Going on with the exam closes all windows, and nobody would tell again what stood in them.
    void asksForAnExamBehindOtherMessages()
    {
        UiTest t;
        setEdition({});
        logIn(u"ApplicationType=Ascent OpenExamSimulation=e3"_s);
        showScreen(t);
        // Shown before the second has passed, so the question about the exam finds a window in its
        // way and has to wait.
        IScreenServices::instance().showMessage({.message = u"Your lesson is requested."_s});
        m_elapsed += 1001ms;
        t.frame();
        t.frame();
        QCOMPARE(t.messages(), QStringList{u"Your lesson is requested."_s});
        t.part<PushButton>("btnOk")->click();
        const QString question = SessionData::stringTable().getText(u"StartScreen.ResumeExamSimulation"_s);
        // Every try lets another second pass and draws a frame, so the question gets its time even
        // if its wait starts anew after the first message is closed.
        QTRY_COMPARE((m_elapsed += 1001ms, t.frame(), t.messages()), QStringList{question});
    }

    /// Its end is still on the device, and the service calls it open.
    void asksForNoExamThatWasFinishedHere()
    {
        UiTest t;
        setEdition({});
        logIn(u"ApplicationType=Ascent OpenExamSimulation=e4"_s);
        // The pending practice is completed and bears the id e4, the same that the account calls
        // open; this match must hold the question back.
        SessionData::practiceData().addPendingPracticeData(PracticeData::fromXML(
            TestXml("<Questions ProductId='1' PracticeType='4' Timestamp='78' Completed='true'>"
                    "<Exam ExamSimulationId='e4'/><Question QuestionId='1' TimeUsed='9'/></Questions>")));
        showScreen(t);
        m_elapsed += 1001ms;
        t.frame();
        t.frame();
        QCOMPARE(t.messages(), QStringList());
    }

    /// The service may fail while the question stands there, and the student choose to learn on without it.
    void anExamIsTakenUpAgainOnline()
    {
        UiTest t;
        RecordingScreen screen;
        setEdition({});
        logIn(u"ApplicationType=Ascent OpenExamSimulation=e2"_s);
        showScreen(t);
        m_elapsed += 1001ms;
        t.frame();
        t.frame();
        QCOMPARE(screen.messages.size(), 1);
        status().setOfflineMode(true);
        // A yes while offline does not take up the exam but brings a second message. The first one
        // stays in the recorder, so it can be answered again further down.
        screen.messages[0].yes();
        QCOMPARE(screen.messages.size(), 2);
        QCOMPARE(screen.messages[1].message,
                 SessionData::stringTable().getText(u"OfflineMode.NotSupported"_s));

        // The last answers are still on the device, and the service's copy must have them.
        status().setOfflineMode(false);
        auto *service = new TestDataProvider;
        // Has to be in place before the second yes(), as it records the documents sent from then
        // on.
        RequestManager::instance().setDataProvider(service);
        SessionData::practiceData().addPendingPracticeData(PracticeData::fromXML(
            TestXml("<Questions ProductId='1' PracticeType='4' Timestamp='77'><Question QuestionId='1' "
                    "TimeUsed='9'/></Questions>")));
        screen.messages[0].yes();
        // The order is the point: the pending answers with timestamp 77 are the first document,
        // and the request for e2 follows as the second once the service has answered. value(0)
        // gives an empty text if nothing was sent, so the check fails instead of reading past the
        // end.
        QVERIFY(service->documents.value(0).contains(u"Timestamp=\"77\""_s));
        service->answer("<ResultList/>");
        t.frame();
        QCOMPARE(service->documents.size(), 2);
        QVERIFY(service->documents.last().contains(u">e2<"_s));
    }

    /// The service may name a kind of account that this app does not know yet.
    void anUnknownKindOfAccountChangesNothing()
    {
        UiTest t;
        logIn(u"ApplicationType=Ascent"_s);
        QQuickItem *screen = showScreen(t);
        const QList<TileBase *> before = tiles(screen);
        SessionData::applicationFeatures().set(u"ApplicationType"_s, u"Newest"_s);
        // Going offline and a new width are both occasions to lay out the tiles again, now with
        // the unknown kind in force.
        status().setOfflineMode(true);
        screen->setWidth(screen->width() - 20);
        QCOMPARE(tiles(screen), before);
    }

    // Logs in twice and calls the command directly, without a start screen. After a count of 2, a
    // count of 0 must give the text just as the string table has it.
    void countsForcedExamsOnlyForWhoHasSeveral()
    {
        UiTest t;
        const RecordingScreen screen;
        setEdition({});
        const QString forced = u"MainMenu.TestSimulation=true Student.ForceExam=true "_s;
        logIn(forced + u"Student.ForcedExamCount=2"_s);
        QVERIFY(TileCommands::startForcedExam());
        logIn(forced + u"Student.ForcedExamCount=0"_s);
        SessionData::student().loadFromXML(TestXml("<S AccountId='8'/>"));
        QVERIFY(TileCommands::startForcedExam());
        QCOMPARE(screen.messages.size(), 2);
        QCOMPARE(screen.messages[1].message,
                 SessionData::stringTable().getText(u"MainMenu.ForcedExamAvailable2"_s));
    }

    // Agreeing to the question closes what lies open, starts the training and clears the school's
    // demand.
    void aTrainingThatTheSchoolAsksForBegins()
    {
        UiTest t;
        RecordingScreen screen;
        setEdition({});
        logIn(u"ApplicationType=Ascent VariantTrainer=true Student.ForceVariantTraining=true"_s);
        SessionData::getFlashCardByProductId(PRODUCT_TARNWICK)
            .loadFromXML(TestXml("<L><Q QuestionId='1' Box='0' Flags='16'/></L>"));
        showScreen(t);
        m_elapsed += 1001ms;
        t.frame();
        t.frame();
        QCOMPARE(screen.messages.size(), 1);
        // The student was quicker than the question.
        screen.showPopUp(u"LegalPopUpElement"_s, {});
        screen.messages[0].yes();
        QVERIFY(screen.popUps.isEmpty());
        QCOMPARE(SessionData::practiceQuestions().practiceType(), double(PRACTICE_VariantTrainer));
        // This flag is what makes the question due, so leaving it set would bring the question up
        // again.
        QVERIFY(!SessionData::settings().studentForceVariantTraining());
    }

    void tellsNothingOnOtherScreens()
    {
        UiTest t;
        RecordingScreen screen;
        setEdition({});
        logIn(u"ApplicationType=Ascent MainMenu.TestSimulation=true Student.ForceExam=true"_s);
        showScreen(t);
        // The student moves on before the second is over. The forced exam is still due, but its
        // message belongs to the start screen and must not follow.
        status().goToState(STATE_TheoryTraining);
        m_elapsed += 1001ms;
        t.frame();
        t.frame();
        QCOMPARE(screen.messages.size(), 0);
    }

private:
    // Read by the clock of DateUtil at each call; init() sets the same morning for every test.
    QDateTime m_now;
    // Starts at zero and only grows, in steps of 1001 ms.
    std::chrono::milliseconds m_elapsed{};
};

QTEST_MAIN(TestStartScreen)
#include "tst_StartScreen.moc"
