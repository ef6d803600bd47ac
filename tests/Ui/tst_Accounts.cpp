/*
 * Loads an account, taps the tiles of a screen one after another and compares where each tap led
 * with a written list. A data row names an edition, the account's settings, a state and the
 * expected "tile > destination" pairs. A tap changes the state stack, the offline mode or what
 * RecordingScreen has noted, so the screen is entered afresh before each one. The destination is
 * then read back from StatusManager and RecordingScreen. StatusManager, SessionData and the
 * edition are shared by the whole process, so they are reset after each row.
 */
#include <QTest>

#include "Base/RecordingScreen.h"
#include "Base/TestEdition.h"
#include "Enum.h"
#include "FrameClock.h"
#include "IDataCache.h"
#include "SettingContainer.h"
#include "StringTableContainer.h"
#include "TileBase.h"
#include "UiTest.h"

using namespace Enum;
using namespace Qt::StringLiterals;

/// Every kind of account finds its tiles, and each of them leads somewhere.
class TestAccounts : public QObject
{
    Q_OBJECT

    static StatusManager &status() { return StatusManager::instance(); }

    // Walks the visual children depth first. The walk stops at a tile, so a tile inside another
    // tile is not listed. Visibility is not looked at: a hidden tile counts as much as one in
    // sight.
    static QList<TileBase *> tiles(const QQuickItem *item)
    {
        QList<TileBase *> found;
        for (QQuickItem *child : item->childItems()) {
            if (auto *tile = qobject_cast<TileBase *>(child))
                found += tile;
            else
                found += tiles(child);
        }
        return found;
    }

    // Gives the full commands in sorted order, so the expected lists do not depend on where the
    // layout puts a tile. Two tiles with the same command give two entries.
    static QStringList commands(const QQuickItem *screen)
    {
        QStringList names;
        for (const TileBase *tile : tiles(screen))
            names += tile->command();
        names.sort();
        return names;
    }

    /// What a tap has led to: another state, an address, or the key of a message.
    static QString outcome(const RecordingScreen &screen, const QString &from, bool wasOffline)
    {
        // The checks run from the strongest effect to the weakest. A tap that both changes the
        // state and shows a message counts as a change of state, and the message is not reported.
        if (status().currentState() != from)
            return status().currentState();
        if (screen.isChoosingExamModel)
            return u"exam model"_s;
        // Only the last address counts. Query and port are cut off so that the rows can name an
        // address without them, as the quick training row does for its local page.
        if (!screen.addresses.isEmpty())
            return screen.addresses.last().toString(QUrl::RemoveQuery | QUrl::RemovePort);
        // Compared with the mode the row began in, so a switch either way is an outcome: a row
        // that starts offline and is online after the tap gives "online".
        if (status().offlineMode() != wasOffline)
            return wasOffline ? u"online"_s : u"offline"_s;
        // Only the first message is looked at, as the loop body returns in either case. Its text
        // is turned back into its key, which keeps the rows independent of wording and language. A
        // text that matches none of the four keys is returned as it is.
        for (const MessageRequest &message : screen.messages) {
            for (const QString &key :
                 {u"OfflineMode.NotSupported"_s, u"Info.Roadlens.StartApp"_s,
                  u"Info.BasicMenu.DifficultQuestion"_s, u"NV_BKF_MainMenu.ExamSimulation.Info"_s}) {
                if (message.message == SessionData::stringTable().getText(key))
                    return key;
            }
            return message.message;
        }
        // Empty stands for "nothing has happened yet". The wait in everyTileLeadsSomewhere() goes
        // on for as long as it gets this.
        return {};
    }

private slots:
    // Qt Test calls this after each data row, also after one that failed, so an offline row or a
    // partner's edition does not reach the next row.
    void cleanup()
    {
        status().setOfflineMode(false);
        SessionData::reset(false);
        setEdition({});
    }

    // The pairs of a row stand in the order of the full commands, while only the part after the
    // last dot is written down. That is why the short names do not look sorted, as with
    // PraxisTraining before DrivingSchoolLogo. A new tile has to be inserted at the place its full
    // command sorts to.
    void everyTileLeadsSomewhere_data()
    {
        QTest::addColumn<QString>("edition");
        QTest::addColumn<QString>("account");
        QTest::addColumn<bool>("offline");
        QTest::addColumn<QString>("state");
        QTest::addColumn<QString>("ways");
        // The offline flag comes last here so that it can be left out, but it is streamed third.
        // The stream has to follow the order in which the columns were added, since Qt Test checks
        // each value against the type of its column.
        const auto row = [](const char *name, const QString &edition, const QString &account,
                            const QString &state, const QString &ways, bool offline = false) {
            QTest::newRow(name) << edition << account << offline << state << ways;
        };
        const QString base;
        const QString meridan = ApplicationKey_ZUKT;
        const QString partner = ApplicationKey_HJMV;
        // Adjacent literals are joined before the suffix applies, so the u and the _s cover the
        // whole text. Each piece but the last must end in a comma and a space, because the test
        // splits the list there.
        row("Summit", base, u"ApplicationType=Summit"_s, STATE_StartScreen,
            u"GuidedTraining > Question, MediaCache > MediaItemCache, "
            "PraxisTraining > PerceptionQuestions, "
            "DrivingSchoolLogo > https://www.tarnwick.example, "
            "AdditionalTraining > AdditionalTraining"_s);
        // Differs from the row above by its role alone: the Roadlens tile stands in place of
        // PraxisTraining, and a tap on it ends in a message instead of a screen.
        row("Summit, driving videos", base, u"ApplicationType=Summit Roles=RoadlensStudent"_s,
            STATE_StartScreen,
            u"GuidedTraining > Question, MediaCache > MediaItemCache, "
            "Roadlens > Info.Roadlens.StartApp, "
            "DrivingSchoolLogo > https://www.tarnwick.example, "
            "AdditionalTraining > AdditionalTraining"_s);
        row("Ascent", base, u"ApplicationType=Ascent"_s, STATE_StartScreen,
            u"MediaCache > MediaItemCache, PraxisTraining > PerceptionQuestions, "
            "TheoryTraining > TheoryTraining, "
            "DrivingSchoolLogo > https://www.tarnwick.example, "
            "AdditionalTraining > AdditionalTraining"_s);
        // Nothing follows "TheoryTraining >" because that tap leads nowhere once the test is
        // passed. The row therefore waits out the full time limit for this tile. The space after
        // the sign is needed, as the result is built with it.
        row("Ascent, test passed", base, u"ApplicationType=Ascent Student.TheoreticalTestPassed=true"_s,
            STATE_StartScreen,
            u"PraxisTraining > PerceptionQuestions, TheoryTraining > , "
            "DrivingSchoolLogo > https://www.tarnwick.example, ShowQuestion > QuestionSearch"_s);
        // The tiles are those of the Ascent row that is online. The two that led to the perception
        // questions and to the website now give the offline message, the others work as before.
        row("Ascent, offline", base, u"ApplicationType=Ascent"_s, STATE_StartScreen,
            u"MediaCache > MediaItemCache, PraxisTraining > OfflineMode.NotSupported, "
            "TheoryTraining > TheoryTraining, DrivingSchoolLogo > OfflineMode.NotSupported, "
            "AdditionalTraining > AdditionalTraining"_s,
            true);
        row("Tidepass", base, u"ApplicationType=Tidepass"_s, STATE_StartScreen,
            u"TestSimulation > ExamSimulation, MediaCache > MediaItemCache, "
            "PracticeByKnowledge > PracticeByKnowledge, "
            "DrivingSchoolLogo > https://www.tarnwick.example, "
            "AdditionalTraining > AdditionalTraining"_s);
        row("Swiftscan, quick training", base,
            u"ApplicationType=Swiftscan HopscotV2=true General.HPSEnabled=true"_s, STATE_StartScreen,
            u"TestSimulation > ExamSimulation, "
            "Hopscot > http://127.0.0.1/visit/ANDROID_Hopscot.html, "
            "DrivingSchoolLogo > https://www.tarnwick.example, "
            "AdditionalTraining > AdditionalTraining"_s);
        row("Midway", base, u"ApplicationType=IntermediateExaminationSystem"_s, STATE_StartScreen,
            u"TestSimulation > ExamSimulation, MediaCache > MediaItemCache, "
            "PraxisTraining > PerceptionQuestions, "
            "DrivingSchoolLogo > https://www.tarnwick.example, "
            "AdditionalTraining > AdditionalTraining"_s);
        row("MidwayGuest", base, u"ApplicationType=MidwayGuest"_s, STATE_StartScreen,
            u"MediaCache > MediaItemCache, PraxisTraining > PerceptionQuestions, "
            "DrivingSchoolLogo > https://www.tarnwick.example, ShowQuestion > QuestionSearch"_s);
        row("Slate", base, u"ApplicationType=Slate"_s, STATE_StartScreen,
            u"TestSimulation > ExamSimulation, MediaCache > MediaItemCache, "
            "PraxisTraining > PerceptionQuestions, "
            "DrivingSchoolLogo > https://www.tarnwick.example, "
            "AdditionalTraining > AdditionalTraining"_s);
        row("this edition", meridan, u"ApplicationType=Ascent General.InteractiveBookEnabled=true"_s,
            STATE_StartScreen,
            u"EbookTraining > EbookTraining, TheoryTraining > TheoryTraining, "
            "DrivingSchoolLogo > https://www.meridan.example, "
            "AdditionalTraining > AdditionalTraining"_s);
        row("partner", partner, u"ApplicationType=Summit"_s, STATE_StartScreen,
            u"GuidedTraining > Question, MediaCache > MediaItemCache, "
            "PraxisTraining > PerceptionQuestions, "
            "DrivingSchoolLogo > https://www.gearling.example, "
            "AdditionalTraining > AdditionalTraining"_s);
        row("theory", base, u"ApplicationType=Ascent"_s, STATE_TheoryTraining,
            u"DifficultQuestion > Question, FlashCard > FlashCard, "
            "TestSimulation > ExamSimulation, PracticeByKnowledge > PracticeByKnowledge, "
            "PracticeByTopics > PracticeByTopics, ShowQuestion > QuestionSearch"_s);
        row("theory, this edition", meridan, u"ApplicationType=Ascent"_s, STATE_TheoryTraining,
            u"DifficultQuestion > Question, FlashCard > FlashCard, "
            "TestSimulation > ExamSimulation, PracticeByKnowledge > PracticeByKnowledge, "
            "PracticeByTopics > PracticeByTopics"_s);
        row("theory, Tidepass", base, u"ApplicationType=Tidepass Roles=RoadlensStudent"_s,
            STATE_TheoryTraining,
            u"TestSimulation > ExamSimulation, PracticeByKnowledge > PracticeByKnowledge"_s);
        // With this edition the exam tile asks for an exam model first, which RecordingScreen
        // notes as a flag. The state stays the same, so the outcome is "exam model" and not
        // ExamSimulation.
        row("theory, partner's Tidepass", partner, u"ApplicationType=Tidepass Roles=RoadlensStudent"_s,
            STATE_TheoryTraining,
            u"TestSimulation > exam model, PracticeByQuestionnaire > PracticeByQuestionnaire, "
            "PracticeByTopics > PracticeByTopics"_s);
        row("additional", base, u"ApplicationType=Summit AudioBook=true"_s, STATE_AdditionalTraining,
            u"ChangedQuestionQuestionnaire > ChangedQuestionTrainer, "
            "DifficultQuestion > Question, FlashCard > FlashCard, MockExam > ExamSimulation, "
            "NumericTraining > NumericTrainer, PictureTraining > PictureTrainer, "
            "RoadSignTraining > RoadSignTrainer, AudioBook > AudioBook, ShowQuestion > QuestionSearch, "
            "VariantTrainer > VariantTrainer"_s);
        row("final step", base, u"ApplicationType=Summit"_s, STATE_FinalStep,
            u"FlashCard > FlashCard, TestSimulation > ExamSimulation"_s);
        row("products", base, u"ApplicationType=Summit LicenseClassesKeys=C"_s, STATE_ProductSelection,
            u"ProfessionalDriverNews > ProfessionalDriverNews, Tarnwick > StartScreen"_s);
    }
    // The screen is entered once to collect the commands and once more for each command. A tile is
    // found again by its command and not by a kept pointer, since entering the screen may replace
    // the items.
    void everyTileLeadsSomewhere()
    {
        QFETCH(QString, edition);
        QFETCH(QString, account);
        QFETCH(bool, offline);
        QFETCH(QString, state);
        QFETCH(QString, ways);
        UiTest t;
        setEdition(edition);
        t.showScreen(STATE_StartScreen);
        SessionData::config().set(u"mobile"_s, u"true"_s);
        // Settings that all rows share. They are appended to the row's own text, so they must
        // begin with a space.
        const QString own =
            u" LicenseClassesKeys=B LicenseClasses=4 QMV=1 Student.RoadlensWithPraxisHintShown=true"_s;
        RecordingScreen screen;
        const auto enter = [&] {
            // The service's answers may have brought other settings.
            UiTest::loadAccount(account + own);
            // The account learns with the questions that are there.
            IDataCache::instance().setLoadedQMVIdentifier(SessionData::settings().localQMVIdentifier());
            status().setOfflineMode(offline);
            // The stack is emptied and built up from the start screen, so a state like
            // STATE_TheoryTraining has the start screen beneath it and nothing left over from the
            // tap before.
            status().clearStates();
            status().goToState(STATE_StartScreen);
            if (state != STATE_StartScreen)
                status().goToState(state);
            // The frame comes before the recordings are cleared. What the screen reports while it
            // is being set up would otherwise be taken for the outcome of the tap.
            t.frame();
            screen.messages.clear();
            screen.addresses.clear();
            screen.isChoosingExamModel = false;
        };
        enter();
        // outcome() measures against the row's flag. If the mode did not match it here, each tap
        // without a change of state or an address could be read as a switch of mode.
        QCOMPARE(status().offlineMode(), offline);
        QStringList found;
        for (const QString &command : commands(t.window().contentItem())) {
            enter();
            for (TileBase *tile : tiles(t.window().contentItem())) {
                if (tile->command() != command)
                    continue;
                tile->click();
                // One tap is enough, and the tap may already have changed the items the list
                // points to.
                break;
            }
            (void)QTest::qWaitFor(
                [&] {
                    // The clock is advanced by hand on each poll, so that work tied to frames goes
                    // on during the wait. The result of the wait is dropped on purpose: running
                    // out of time leaves an empty destination, which the comparison judges.
                    FrameClock::instance().advance();
                    return !outcome(screen, state, offline).isEmpty();
                },
                8000);
            found += command.section(u'.', -1) + u" > "_s + outcome(screen, state, offline);
        }
        // Comparing whole lists also catches a tile that is missing or one too many, not just a
        // wrong destination.
        QCOMPARE(found, ways.split(u", "_s));
    }
};

QTEST_MAIN(TestAccounts)
#include "tst_Accounts.moc"
