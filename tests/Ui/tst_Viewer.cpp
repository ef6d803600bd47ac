/*
 * Drives a Viewer through the shared StatusManager and checks what it makes of a state: which view
 * it creates, which frame its skin wears and which messages it gives. A test usually starts a
 * UiTest, shows a Viewer, goes to a state and then looks at the skin's contentArea or
 * currentState. Tests that need known views use showViewer, whose skin brings its own small table
 * of factories. StatusManager, SessionData and the edition outlive a single test, so cleanup sets
 * them back after each one.
 */
#include <QSignalSpy>
#include <QTest>

#include "Base/RecordingScreen.h"
#include "Base/TestEdition.h"
#include "Base/TestXml.h"
#include "BaseEdition.h"
#include "Enum.h"
#include "ExamSimulationStatistic.h"
#include "FlashCard.h"
#include "SettingContainer.h"
#include "Skins.h"
#include "StringTableContainer.h"
#include "Student.h"
#include "ThemeManager.h"
#include "UiTest.h"
#include "Viewer.h"

using namespace Qt::StringLiterals;

/// A view that leaves for another screen while it is being made.
class RestlessView : public QQuickItem
{
    Q_OBJECT

public:
    // Changes the state from inside the constructor, so the Viewer is asked for the next view
    // before it has received this one.
    RestlessView() { StatusManager::instance().goToState(Enum::STATE_FlashCard); }
};

class TestViewer : public QObject
{
    Q_OBJECT

private:
    /// A viewer with a few views that exist.
    static Viewer *showViewer(UiTest &t)
    {
        // An entry holds the QML type, the x and y of the view and, where needed, properties to
        // set on it. The labels let a test tell which entry was used, since most entries make the
        // same type. 'NoSuchView' names a type that cannot be created and so plays a view that the
        // edition lacks.
        const QString skin =
            t.skin("property Viewer hostComponent; property alias contentArea: content;"
                   "property alias scaleArea: area; skinStates: 'normal dashboard fullscreen';"
                   "readonly property var factories: ({"
                   "    fctLoginView: ['IconButton', 0, 0],"
                   "    fctLoginDemoView: ['NoSuchView', 0, 0],"
                   "    fctQuestionView: ['IconButton', 20, 10, { label: 'Question' }],"
                   "    fctExamSimulationResultView: ['IconButton', 0, 0, { label: 'Result' }],"
                   "    fctBGQ_ExamSimulationResultView: ['IconButton', 0, 0, { label: 'Drivers' }],"
                   "    fctVotingView: ['IconButton', 20, 20, { scale: 0.8 }],"
                   "    fctStatusView: ['IconButton', 0, 0, { label: 'Status' }],"
                   "    fctTheoryTrainingView: ['RestlessView', 0, 0],"
                   "    fctFinalStepView: ['NoSuchView', 0, 0] });"
                   "Item { id: area; width: 600; Item { id: content; anchors.fill: parent } }");
        return t.show<Viewer>("Viewer { width: 600; height: 400; skinClass: '" + skin.toUtf8() + "' }");
    }

    // Reads the children of the content area, so a view that has been replaced no longer counts,
    // even while its object is still alive.
    static QList<QQuickItem *> views(const Viewer *viewer)
    {
        return viewer->skin()->property("contentArea").value<QQuickItem *>()->childItems();
    }

    // Empty when there is no view and also when the view has no label, so compare it with a text
    // to prove that a view is there.
    static QString label(const Viewer *viewer)
    {
        return views(viewer).isEmpty() ? QString() : views(viewer).first()->property("label").toString();
    }

private slots:
    // The factory table names its types as text, so this one has to be known to QML before a skin
    // asks for it.
    void initTestCase() { qmlRegisterType<RestlessView>("App.Buttons", 1, 0, "RestlessView"); }
    // Runs after each test and each data row, also after a failed one. A side menu left open or a
    // state left in the history would otherwise change what the next test sees.
    void cleanup()
    {
        StatusManager &status = StatusManager::instance();
        status.setShowDashboard(false);
        status.setShowSidemenu(false);
        status.clearStates();
        SessionData::settings().cleanup();
        SessionData::student().cleanup();
        setEdition({});
    }

    /// What moves unseen has the screen drawn again and again, and wears the battery down.
    void nothingMovesOnAScreenAtRest_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::addColumn<QString>("login");
        QTest::addColumn<QStringList>("states");
        const QStringList states{
            Enum::STATE_StartScreen,         Enum::STATE_TheoryTraining,   Enum::STATE_AdditionalTraining,
            Enum::STATE_FinalStep,           Enum::STATE_FlashCard,        Enum::STATE_PracticeByTopics,
            Enum::STATE_PracticeByKnowledge, Enum::STATE_GuidedStatus,     Enum::STATE_Question,
            Enum::STATE_ExamSimulation,      Enum::STATE_QuestionSearch,   Enum::STATE_EbookTraining,
            Enum::STATE_AudioBook,           Enum::STATE_VideoList,        Enum::STATE_MediaItemCache,
            Enum::STATE_RightOfWaySituation, Enum::STATE_BreakingDistance, Enum::STATE_PerceptionQuestions};
        // A null login marks the rows of the ordinary learner, who goes through the whole list on
        // both devices. The last row logs in as a voter and has the voting screen alone.
        QTest::newRow("tablet") << false << QString() << states;
        QTest::newRow("phone") << true << QString() << states;
        QTest::newRow("votes") << false << u"voter"_s << QStringList{Enum::STATE_VotingWithBlendedLearning};
    }
    void nothingMovesOnAScreenAtRest()
    {
        QFETCH(const bool, phone);
        QFETCH(const QString, login);
        QFETCH(const QStringList, states);
        UiTest t(phone, login);
        // Asks for null, not for empty: the default QString() of the first two rows is null, and
        // the voter's login is not.
        if (!login.isNull())
            wearBaseEdition(t, phone);
        // True if the window swapped no picture during ten rounds with a wait of 10 ms in each, so
        // for about 100 ms. The spy is made anew at each call, so pictures from an earlier try do
        // not count. A single picture is enough to say that something still moves.
        const auto rests = [&t] {
            const QSignalSpy pictures(&t.window(), &QQuickWindow::frameSwapped);
            for (int i = 0; i < 10; ++i) {
                t.frame();
                QTest::qWait(10);
            }
            return pictures.isEmpty();
        };
        for (const QString &state : states) {
            t.showScreen(state);
            // Empties the queue of wanted images, so that the screen is not still waiting for one
            // when it is measured. The queue is looked at again after each frame, because a frame
            // may ask for more.
            while (!t.images().queue.isEmpty()) {
                t.images().finishNext(false);
                t.frame();
            }
            t.waitUntilUncovered();
            // An animation that comes to an end is allowed: the screen has 20 seconds to reach one
            // quiet spell. The state is printed on failure, since one row runs through many
            // screens.
            QVERIFY2(QTest::qWaitFor(rests, 20000), qPrintable(state));
        }
    }

    void theScreenDecidesTheFrame_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::addColumn<QString>("state");
        // The three columns hold the skin state expected on arrival, after asking for the side
        // menu, and after asking for the dashboard on top of that.
        QTest::addColumn<QString>("plain");
        QTest::addColumn<QString>("withSidemenu");
        QTest::addColumn<QString>("withDashboard");
        using namespace Enum;
        const auto row = [](const char *name, bool phone, const QString &state, const char *plain,
                            const char *withSidemenu, const char *withDashboard) {
            QTest::newRow(name) << phone << state << QString::fromLatin1(plain)
                                << QString::fromLatin1(withSidemenu) << QString::fromLatin1(withDashboard);
        };
        // A tablet shows no side menu, so asking for it leaves the frame at normal. The phone in
        // the next row does show it, until the dashboard takes its place.
        row("tablet", false, STATE_TheoryTraining, "normal", "normal", "dashboard");
        row("phone", true, STATE_TheoryTraining, "normal", "sidemenu", "dashboard");
        row("login, tablet", false, STATE_FacebookConnect, "login", "login", "login");
        // The same screen has a login frame on the tablet only. The phone gives it the normal
        // frame with a side menu but refuses the dashboard, so the last column stays at sidemenu.
        row("login, phone", true, STATE_FacebookConnect, "normal", "sidemenu", "sidemenu");
        row("gate, tablet", false, STATE_MediaItemCache, "agb", "agb", "agb");
        row("exam", true, STATE_ExamSimulationRUZ, "fullscreen", "fullscreen", "fullscreen");
        row("module, tablet", false, STATE_PracticalModule, "normal", "normal", "dashboard");
        // Here the device decides as well: the module fills the whole screen of a phone, whereas
        // the tablet in the row above keeps its frame and its dashboard.
        row("module, phone", true, STATE_PracticalModule, "fullscreen", "fullscreen", "fullscreen");
    }
    void theScreenDecidesTheFrame()
    {
        QFETCH(bool, phone);
        QFETCH(QString, state);
        QFETCH(QString, plain);
        QFETCH(QString, withSidemenu);
        QFETCH(QString, withDashboard);
        UiTest t(phone);
        const auto *viewer = t.show<Viewer>("Viewer { width: 640; height: 480 }");
        QCOMPARE(viewer->hasSidemenu(), phone);
        StatusManager &status = StatusManager::instance();
        // Draws a frame before it reads the state, for the checks that may wait that long. The
        // check right after goToState reads the skin directly instead.
        const auto frame = [&] {
            t.frame();
            return viewer->skin()->currentState();
        };
        status.goToState(state);
        // Not a frame later: the bars would take the taps meant for the new screen.
        QCOMPARE(viewer->skin()->currentState(), plain);
        status.setShowSidemenu(true);
        QCOMPARE(frame(), withSidemenu);
        // What nobody sees must not take the next step back.
        QCOMPARE(status.showSidemenu(), withSidemenu == "sidemenu"_L1);
        status.setShowDashboard(true);
        QCOMPARE(frame(), withDashboard);
        // In the row "login, phone" the frame stays at sidemenu, so the flag of the dashboard must
        // have gone back to false although it was set just before.
        QCOMPARE(status.showDashboard(), withDashboard == "dashboard"_L1);
        // In presentation mode each row ends in fullscreen, whatever its own frame was. The
        // setting is made while the screen is open, so the state is entered once more before the
        // check, and both flags must be gone afterwards.
        SessionData::config().set(u"presentationSystemMode"_s, u"1"_s);
        status.goToState(state);
        QCOMPARE(frame(), u"fullscreen"_s);
        QVERIFY(!status.showSidemenu() && !status.showDashboard());
    }

    void showsTheChosenBackground()
    {
        // Loads settings without any entry, so that no earlier choice of a background gets in the
        // way of the default.
        SessionData::settings().loadFromXML(TestXml("<SettingList/>"));
        UiTest t;
        t.images().stored.insert(u"Program/bg007.jpg"_s);
        const auto *viewer = t.show<Viewer>("Viewer { width: 640; height: 480 }");
        const auto *image = viewer->skin()->property("backgroundImage").value<FailsafeImage *>();
        QCOMPARE(image->source(), u"defaultBackground"_s);
        // One is on the device, the other has to come; meanwhile the student changes her mind.
        ThemeManager::instance().setCurrentBackground(u"bg007"_s);
        QCOMPARE(image->source(), QUrl(u"file:///Program/bg007.jpg"_s));
        ThemeManager::instance().setCurrentBackground(u"bg008"_s);
        ThemeManager::instance().setCurrentBackground(ThemeManager::DEFAULT_BACKGROUND);
        // Delivers bg008 only now, when the student is back at the default. An image that comes
        // late must not replace the later choice.
        t.images().finishNext();
        QCOMPARE(image->source(), u"defaultBackground"_s);
        QVERIFY(image->isVisible());
    }

    void showsTheViewOfTheState()
    {
        UiTest t;
        const Viewer *viewer = showViewer(t);
        StatusManager &status = StatusManager::instance();
        status.goToState(Enum::STATE_Question);
        QCOMPARE(label(viewer), u"Question"_s);
        // A QPointer becomes null when its object is deleted. It can therefore show both that the
        // old view outlives the change of state and that it goes in the end.
        const QPointer<QQuickItem> first = views(viewer).first();
        QCOMPARE(first->position(), QPointF(20, 10));
        // The entry puts the view at 20, 10, and the same margin is kept on the far sides: 600 - 2
        // * 20 = 560 and 400 - 2 * 10 = 380.
        QCOMPARE(first->size(), QSizeF(560, 380));

        // The same factory makes a new one for each state.
        status.goToState(Enum::STATE_QuestionView);
        QCOMPARE(views(viewer).size(), 1);
        // The old view has left the content area at once, but its object must still live at this
        // point.
        QVERIFY(first && views(viewer).first() != first);
        for (int i = 0; i < 10; ++i)
            t.frame();
        // What deleteLater has asked for waits for the event loop, and a test function does not
        // return to it by itself. So these events are sent by hand.
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
        QVERIFY(!first);

        // A scaled view fills the same room.
        status.goToState(Enum::STATE_VotingWithBlendedLearning);
        // The entry has a margin of 20 and a scale of 0.8. The room is 560 by 360, and divided by
        // 0.8 this gives 700 by 450 before scaling.
        QCOMPARE(views(viewer).first()->size(), QSizeF(700, 450));

        for (const QString &state :
             {QString(Enum::STATE_Register), QString(Enum::STATE_FinalStep), QString(Enum::STATE_AGB)}) {
            // None of these states has a view in the table that can be made. The area must then be
            // empty and not keep the view of the state before.
            status.goToState(state);
            QVERIFY2(views(viewer).isEmpty(), qPrintable(state));
        }
        // A login that the edition lacks gives way to the one that it has.
        for (const QString &state : {QString(Enum::STATE_LoginMidway), QString(Enum::STATE_LoginDemo)}) {
            status.goToState(state);
            QVERIFY2(views(viewer).size() == 1, qPrintable(state));
        }
    }

    /// The app may end at any moment of it, and a screen may want the skin that is being read.
    void readsSkinsWhileTheAppGoesOn()
    {
        // Waits 0, 4, 8 and so on up to 36 ms after the reading has begun, so that the Viewer asks
        // for its skin at a different moment of it in each run. A new UiTest in each run also ends
        // at a different moment.
        for (int milliseconds = 0; milliseconds < 40; milliseconds += 4) {
            UiTest t;
            Skins::readAhead({u"Viewer"_s});
            QTest::qWait(milliseconds);
            QVERIFY(t.show<Viewer>("Viewer { width: 640; height: 480 }")->skin());
            Skins::readAhead({});
        }
    }

    // Goes to the same result state twice. The start screen visited before it picks the view:
    // after STATE_StartScreen it is the one labelled Result, after STATE_bGQ_StartScreen the one
    // labelled Drivers.
    void theProductDecidesOnTheExamResult()
    {
        UiTest t;
        setEdition({});
        const Viewer *viewer = showViewer(t);
        StatusManager &status = StatusManager::instance();
        status.goToState(Enum::STATE_StartScreen);
        status.goToState(Enum::STATE_ExamSimulationResult);
        QCOMPARE(label(viewer), u"Result"_s);
        status.goToState(Enum::STATE_bGQ_StartScreen);
        status.goToState(Enum::STATE_ExamSimulationResult);
        QCOMPARE(label(viewer), u"Drivers"_s);
    }

    void aViewMayLeaveWhileItIsMade()
    {
        UiTest t;
        const Viewer *viewer = showViewer(t);
        StatusManager::instance().goToState(Enum::STATE_TheoryTraining);
        // The theory state makes a RestlessView, whose constructor goes on to the flash cards. The
        // state entered last must win: a single view labelled Status, with the RestlessView not
        // put in beside it when its constructor returns.
        QCOMPARE(views(viewer).size(), 1);
        QCOMPARE(label(viewer), u"Status"_s);
    }

    void aTapBesideTheSideMenuClosesIt()
    {
        UiTest t(true);
        auto *viewer = t.show<Viewer>("Viewer { width: 640; height: 480 }");
        StatusManager &status = StatusManager::instance();
        status.goToState(Enum::STATE_Login);
        const auto *content = viewer->skin()->property("contentArea").value<QQuickItem *>();
        // Taken before the menu opens. The menu only pushes the content 350 to the left, and must
        // not make it narrower.
        const double width = viewer->contentAreaWidth();
        status.setShowSidemenu(true);
        t.frame();
        QTRY_COMPARE(content->x(), -350);
        QCOMPARE(viewer->contentAreaWidth(), width);
        QTest::mouseClick(&t.window(), Qt::LeftButton, {}, {100, 300});
        QVERIFY(!status.showSidemenu());
        t.frame();
        QTRY_COMPARE(content->x(), 0);
    }

    void tellsOnceThatTheStudentIsReadyNoMore()
    {
        UiTest t;
        RecordingScreen screen;
        setEdition({});
        showViewer(t);
        StatusManager &status = StatusManager::instance();
        SettingContainer &settings = SessionData::settings();
        const auto open = [&](const QString &state) {
            status.goToState(state);
            t.frame();
        };
        open(Enum::STATE_Login);
        QCOMPARE(screen.messages.size(), 0);
        // Marks the student as one who has been told of the green status. As the status is not
        // green here, its loss is now due to be told.
        settings.setStudentStatusGreenPopUpShown(true);
        open(Enum::STATE_ExamSimulation);
        // The exam screen holds the message back, although the mark is set. It comes with the
        // question screen that follows.
        QCOMPARE(screen.messages.size(), 0);
        open(Enum::STATE_Question);
        open(Enum::STATE_QuestionView);
        // Two question screens, but one message: giving it clears the mark, so the second screen
        // finds nothing to tell.
        QCOMPARE(screen.messages.size(), 1);
        QCOMPARE(screen.messages[0].message,
                 SessionData::stringTable().getText(u"Information.StatusGreenLost"_s));
        QVERIFY(!settings.studentStatusGreenPopUpShown);

        // Not in this edition.
        settings.setStudentStatusGreenPopUpShown(true);
        setEdition(Enum::ApplicationKey_ZUKT);
        open(Enum::STATE_Question);
        // The mark is set again, so a second message would be due; the count stays at 1 because of
        // the edition alone.
        QCOMPARE(screen.messages.size(), 1);
    }

    void countsWhatTheLogInHasJustLoaded()
    {
        UiTest t;
        RecordingScreen screen;
        setEdition({});
        showViewer(t);
        SettingContainer &settings = SessionData::settings();
        settings.set(u"Student.FlashCardStatusPercent"_s, u"100"_s);
        settings.setStudentStatusGreenPopUpShown(true);
        // Together with the 100 percent set above, ten exams without a wrong answer make the
        // status green. It has to be worked out from this new data before it is compared with the
        // mark, or the student would hear of a loss that never happened.
        SessionData::examSimulationStatistic().loadFromXML(
            TestXml("<L>" + QByteArray("<E><C WrongCount='0' Result='1'/></E>").repeated(10) + "</L>"));
        SessionData::getFlashCardByProductId(Enum::PRODUCT_TARNWICK)
            .loadFromXML(TestXml("<L><Q QuestionId='1' Box='1'/></L>"));
        StatusManager::instance().goToState(Enum::STATE_Question);
        t.frame();
        QVERIFY(SessionData::student().statusGreen());
        QCOMPARE(screen.messages.size(), 0);
        QVERIFY(settings.studentStatusGreenPopUpShown);
    }

    void tellsEachStudentOnceOfAReset()
    {
        UiTest t;
        RecordingScreen screen;
        setEdition({});
        showViewer(t);
        for (int student = 1; student <= 2; ++student) {
            // The second student comes with the same AccountId, so the id cannot tell that
            // somebody else has logged in. Only the cleanup at the end of the round separates the
            // two.
            SessionData::student().loadFromXML(TestXml("<S AccountId='1' LearningStatusResetted='True'/>"));
            for (const QLatin1String state : {Enum::STATE_Question, Enum::STATE_QuestionView}) {
                StatusManager::instance().goToState(state);
                t.frame();
            }
            // Each student opens two question screens but is told once, so the count is 1 after
            // the first round and 2 after the second.
            QCOMPARE(screen.messages.size(), student);
            QCOMPARE(screen.messages.last().message,
                     SessionData::stringTable().getText(u"Learning.Information.ResetLearningProgress"_s));
            // The log-off
            SessionData::student().cleanup();
            SessionData::settings().cleanup();
        }
    }
};

QTEST_MAIN(TestViewer)
#include "tst_Viewer.moc"
