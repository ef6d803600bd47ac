#include <QQmlComponent>
#include <QSignalSpy>
#include <QTest>

#include "ApplicationFeatureContainer.h"
#include "Credentials.h"
#include "ElapsedClock.h"
#include "Enum.h"
#include "EventLoop.h"
#include "ExamSimulationContainer.h"
#include "IGestureManager.h"
#include "IQuestion.h"
#include "IQuestionVariant.h"
#include "IScreenServices.h"
#include "LoadingSplashScreen.h"
#include "PopUpStack.h"
#include "PracticeQuestionContainer.h"
#include "Preloader.h"
#include "QuestionIndexSmartphoneBar.h"
#include "RequestManager.h"
#include "RunningProgram.h"
#include "Screens.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "Skins.h"
#include "StatusManager.h"
#include "Student.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;
using namespace Enum;
using Failure = LearningService::Failure;

namespace {

StatusManager &status()
{
    return StatusManager::instance();
}

} // namespace

/// From the icon to the start screen and back, as a student goes: each test goes on where the last one ended.
class tst_WayIn : public QObject
{
    Q_OBJECT

private slots:
    void startsWithTheLoginScreen();
    void refusesAWrongPassword();
    void getsInThoughTheServiceLeavesOnTheWay();
    void offersToTryAgainWithoutTheService();
    void leadsThroughTheGates();
    void keysOpenAndCloseWhatLiesOverTheScreen();
    void aSwipeOpensTheSideMenuAndTapsNothing();
    void aSwipeIsWhatNothingElseTakes();
    void aSwipeOpensTheNumbersOnlyInAPractice();
    void theProgressIconLocksNothing();
    void keysPressNothingBehindTheLoadingScreen();
    void aFilmThatDoesNotComeIsNotSeen();
    void loadsAnewAfterALongPause();
    void logsOff();
    void logsInTheNextStudent();
    void survivesAnErrorThatNobodyCaught();

private:
    RunningProgram m_program;
};

void tst_WayIn::startsWithTheLoginScreen()
{
    m_program.start();
    QVERIFY(Application::instance().preloader());
    QTRY_COMPARE(m_program.state(), STATE_Login);
    QTRY_VERIFY(!Application::instance().preloader());
    QVERIFY(!status().credentials().guid().isNull());
}

void tst_WayIn::refusesAWrongPassword()
{
    m_program.logIn(LearningService::NewLogin, u"wrong"_s);
    QTRY_COMPARE(status().lastErrorCode(), DOTNET_LoginInvalid);
    QCOMPARE(m_program.state(), STATE_Login);
    QVERIFY(status().credentials().login().isNull());
}

void tst_WayIn::getsInThoughTheServiceLeavesOnTheWay()
{
    QObject firstAttempt;
    RequestManager::instance().follow(
        RequestEvent::LOADED_COMMON_DATA, &firstAttempt,
        [this](const RequestEvent &) { m_program.service().setFailure(Failure::Unavailable); });
    m_program.logIn(LearningService::DemoLogin, LearningService::DemoLogin);
    QTRY_VERIFY(!status().isAt(Screen::Login));
    QVERIFY(!PopUpStack::instance().isPopUpVisible());
    QVERIFY(SessionData::isLoaded());
    m_program.service().setFailure(Failure::None);
    status().returnToLogin();
}

void tst_WayIn::offersToTryAgainWithoutTheService()
{
    m_program.service().setFailure(Failure::Unavailable);
    m_program.logIn(LearningService::NewLogin, LearningService::NewLogin);
    QTRY_VERIFY(PopUpStack::instance().isPopUpVisible());
    m_program.service().setFailure(Failure::None);
    QVERIFY(m_program.tap(u"Command.Retry"_s));
    QTRY_COMPARE(m_program.state(), STATE_AGB);
    QTRY_VERIFY(!PopUpStack::instance().isPopUpVisible());
}

void tst_WayIn::leadsThroughTheGates()
{
    QVERIFY(!status().studentAGBAcceptedAlreadyAtStartup());
    // No key leads past the terms.
    m_program.press(Qt::Key_Menu);
    QVERIFY(!status().showSidemenu());

    SessionData::settings().setStudentAGBAccepted(true);
    status().continueApplicationStartup3();
    QCOMPARE(m_program.state(), STATE_DataPrivacy);
    SessionData::settings().setStudentDataPrivacyAccepted(true);
    status().continueApplicationStartup3();
    QCOMPARE(m_program.state(), STATE_StartScreen);
    QCOMPARE(status().credentials().login(), QString(LearningService::NewLogin));
    QVERIFY(m_program.keychain.stored->contains("new"));
    QTRY_VERIFY(!LoadingSplashScreen::isVisible());
}

void tst_WayIn::keysOpenAndCloseWhatLiesOverTheScreen()
{
    m_program.press(Qt::Key_Menu);
    QVERIFY(status().showSidemenu());
    m_program.press(Qt::Key_Back);
    QVERIFY(!status().showSidemenu());

    // A message waits for its answer.
    IScreenServices::instance().showMessage({.message = u"Hello"_s});
    m_program.press(Qt::Key_Back);
    m_program.press(Qt::Key_Menu);
    QVERIFY(PopUpStack::instance().isPopUpVisible());
    QVERIFY(!status().showSidemenu());
    QVERIFY(m_program.tap(u"MessageBox.Ok"_s));
    QTRY_VERIFY(!PopUpStack::instance().isPopUpVisible());

    status().goToState(STATE_AdditionalTraining);
    status().goToState(STATE_Statistic);
    // A long press is one step.
    for (const bool repeated : {false, true}) {
        QKeyEvent back(QEvent::KeyPress, Qt::Key_Back, {}, {}, repeated);
        QCoreApplication::sendEvent(&m_program.window(), &back);
    }
    QCOMPARE(m_program.state(), STATE_AdditionalTraining);
    m_program.press(Qt::Key_Back);
    QCOMPARE(m_program.state(), STATE_StartScreen);
}

void tst_WayIn::aSwipeOpensTheSideMenuAndTapsNothing()
{
    // From the header's last button, which opens the menu as well.
    QQuickWindow &window = m_program.window();
    const QPoint start(window.width() - 20, 35);
    QTest::mousePress(&window, Qt::LeftButton, {}, start);
    for (int x = 0; x <= 200; x += 20)
        QTest::mouseMove(&window, start - QPoint(x, 0));
    QTest::mouseMove(&window, start);
    QVERIFY(status().showSidemenu());
    QTest::mouseRelease(&window, Qt::LeftButton, {}, start);
    QVERIFY(status().showSidemenu());
    m_program.press(Qt::Key_Back);
}

void tst_WayIn::aSwipeIsWhatNothingElseTakes()
{
    // The last pop-up keeps taps off until it has faded out.
    bool isFadedOut = false;
    Application::instance().callInXFrames(15, this, [&] { isFadedOut = true; });
    QTRY_VERIFY(isFadedOut);

    QQuickWindow &window = m_program.window();
    int swipes = 0;
    status().gesture().setHorizontalGestureHook([&](bool, bool) { return ++swipes > 0; });
    const QPoint start(300, 300);
    const auto move = [&](const QPoint &way) {
        for (int i = 1; i <= 20; ++i)
            QTest::mouseMove(&window, start + way * i / 20);
    };
    const auto drag = [&](const QPoint &way) {
        QTest::mousePress(&window, Qt::LeftButton, {}, start);
        move(way);
        QTest::mouseRelease(&window, Qt::LeftButton, {}, start + way);
    };
    move({150, 0});
    QCOMPARE(swipes, 0);
    drag({150, 0});
    QCOMPARE(swipes, 1);

    QQmlComponent items(&Skins::engine());
    items.setData(R"(import QtQuick; import Varn.Components; import App.Scrollers
        Item {
            width: 600; height: 600
            Flickable { width: 600; height: 600; contentWidth: 9000; flickableDirection: Flickable.HorizontalFlick }
            Scroller { width: 600; height: 600; Item { height: 9000 } }
            Item {
                width: 600; height: 600
                MultitouchImage { enableSwipe: true; source: "licenseClassB" }
            }
        })",
                  {});
    const std::unique_ptr<QObject> object(items.create());
    auto *item = qobject_cast<QQuickItem *>(object.get());
    QVERIFY2(item, qPrintable(items.errorString()));
    item->setParentItem(window.contentItem());
    QQuickItem *picture = item->childItems().last()->childItems().first();
    QTRY_COMPARE(picture->width() * picture->scale(), 600);
    QSignalSpy pictureSwipes(picture, SIGNAL(swipeRight()));
    drag({250, 0});
    QCOMPARE(pictureSwipes.size(), 1);
    QCOMPARE(swipes, 1);

    // A list flies on when it is let go, and takes nothing but its own direction.
    picture->parentItem()->setVisible(false);
    QQuickItem *list = item->childItems().at(1);
    drag({0, -150});
    QVERIFY(list->property("flicking").toBool());
    QCOMPARE(swipes, 1);
    QTRY_VERIFY(!list->property("moving").toBool());
    drag({150, 0});
    QCOMPARE(swipes, 2);

    // A row scrolls, however quick the finger.
    list->setVisible(false);
    QTest::mousePress(&window, Qt::LeftButton, {}, start);
    QTest::mouseMove(&window, start - QPoint(250, 0));
    QTest::mouseRelease(&window, Qt::LeftButton, {}, start - QPoint(250, 0));
    QCOMPARE(swipes, 2);
    status().gesture().setHorizontalGestureHook({});
}

void tst_WayIn::aSwipeOpensTheNumbersOnlyInAPractice()
{
    QQuickWindow &window = m_program.window();
    for (const QLatin1String state : {STATE_Question, STATE_ExamSimulation}) {
        Screens::open(state);
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), state, RunningProgram::Long);
        // The first pictures still come.
        QTRY_VERIFY_WITH_TIMEOUT(!m_program.isCovered() && !PopUpStack::instance().isPopUpVisible(),
                                 RunningProgram::Long);
        // The keys for numbers cover the lower edge.
        IQuestionContainer &run = state == STATE_Question
                                      ? SessionData::practiceQuestions()
                                      : static_cast<IQuestionContainer &>(SessionData::examSimulation());
        const auto questions = run.questionList();
        const auto choice = std::ranges::find(questions, int(QUESTIONTYPE_MultipleChoice), &IQuestion::type);
        run.setCurrentIndex(int(choice - questions.begin()));
        m_program.waitForNextFrame();
        const auto *numbers = QuestionIndexSmartphoneBar::instance();
        const QPoint start = numbers->mapToScene({numbers->width() / 2, numbers->height() - 5}).toPoint();
        QTest::mousePress(&window, Qt::LeftButton, {}, start);
        for (int y = 0; y <= 200; y += 20)
            QTest::mouseMove(&window, start - QPoint(0, y));
        QTest::mouseRelease(&window, Qt::LeftButton, {}, start - QPoint(0, 200));
        QCOMPARE(numbers->expanded(), state == STATE_Question);
        status().returnToStartScreen();
    }
}

void tst_WayIn::theProgressIconLocksNothing()
{
    QVERIFY(m_program.tap(u"Question.CurrentLearningState"_s));
    if (!status().showDashboard())
        QVERIFY(m_program.tap(u"MessageBox.Ok"_s));
    m_program.press(Qt::Key_Back);
    QTRY_VERIFY(!PopUpStack::instance().isPopUpVisible());
    m_program.press(Qt::Key_Menu);
    QVERIFY(status().showSidemenu());
    m_program.press(Qt::Key_Back);
    QCOMPARE(m_program.state(), STATE_StartScreen);
}

void tst_WayIn::keysPressNothingBehindTheLoadingScreen()
{
    status().goToState(STATE_AdditionalTraining);
    m_program.press(Qt::Key_Tab);
    const QQuickItem *focused = m_program.window().activeFocusItem();
    IScreenServices::instance().showLoading();
    for (const Qt::Key key : {Qt::Key_Return, Qt::Key_Space, Qt::Key_Menu, Qt::Key_Tab, Qt::Key_Back})
        m_program.press(key);
    QVERIFY(!status().showSidemenu());
    QVERIFY(!PopUpStack::instance().isPopUpVisible());
    QCOMPARE(m_program.state(), STATE_AdditionalTraining);

    // A message above it can be answered, and the keyboard goes on where it was.
    IScreenServices::instance().showMessage({.message = u"Hello"_s});
    m_program.press(Qt::Key_Return);
    QTRY_VERIFY(!PopUpStack::instance().isPopUpVisible());
    IScreenServices::instance().hideLoading({.isDone = true});
    QTRY_COMPARE(m_program.window().activeFocusItem(), focused);
    m_program.press(Qt::Key_Menu);
    QVERIFY(status().showSidemenu());
    m_program.press(Qt::Key_Back);
    m_program.press(Qt::Key_Back);
    QCOMPARE(m_program.state(), STATE_StartScreen);
}

void tst_WayIn::aFilmThatDoesNotComeIsNotSeen()
{
    // The service has no film of that number.
    SessionData::applicationFeatures().set(u"IntroVideoId"_s, u"1"_s);
    status().returnToState(STATE_StartScreen);
    ElapsedClock::setClock([late = ElapsedClock::now() + 2s] { return late; });
    QTest::qWait(300);
    ElapsedClock::setClock({});
    QVERIFY(!SessionData::settings().studentIntroPlayed());
    QTRY_VERIFY(!LoadingSplashScreen::isVisible());
}

void tst_WayIn::loadsAnewAfterALongPause()
{
    const auto comeBack = [] { emit qGuiApp->applicationStateChanged(Qt::ApplicationActive); };
    int reloaded = 0;
    QObject context;
    RequestManager::instance().follow(RequestEvent::RELOADED_COMMON_DATA, &context,
                                      [&reloaded](const RequestEvent &) { ++reloaded; });
    comeBack();
    QTest::qWait(50);
    QCOMPARE(reloaded, 0);

    // No request may end in between: the pause would begin anew.
    const auto letTimePass = [] {
        ElapsedClock::setClock([late = ElapsedClock::now() + 61s] { return late; });
    };
    status().goToState(STATE_bGQ_ExamSimulation);
    letTimePass();
    comeBack();
    QTest::qWait(50);
    QCOMPARE(reloaded, 0);
    status().returnToState(STATE_StartScreen);
    letTimePass();
    comeBack();
    comeBack();
    QTRY_COMPARE(reloaded, 1);
    QTRY_VERIFY(RequestManager::instance().requests().empty());
    QCOMPARE(m_program.state(), STATE_StartScreen);

    // The school has changed something, but the student is still thinking about the question.
    Screens::open(STATE_Question);
    QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), STATE_Question, RunningProgram::Long);
    QTRY_VERIFY_WITH_TIMEOUT(!m_program.isCovered(), RunningProgram::Long);
    PracticeQuestionContainer &practice = SessionData::practiceQuestions();
    const auto questions = practice.questionList();
    const auto choice = std::ranges::find_if(questions, [](const auto &question) {
        return question->type() == QUESTIONTYPE_MultipleChoice && !question->currentVariant()->showVideo();
    });
    practice.setCurrentIndex(int(choice - questions.begin()));
    m_program.waitForNextFrame();
    QVERIFY(m_program.tapPart("mcAnswer1"));
    SessionData::setDataFileTimestamp(u"an earlier one"_s);
    letTimePass();
    comeBack();
    QTRY_COMPARE(reloaded, 2);
    QTRY_VERIFY(RequestManager::instance().requests().empty());
    QVERIFY(!practice.currentQuestion()->currentVariant()->answered());
    status().returnToStartScreen();
    ElapsedClock::setClock({});
}

void tst_WayIn::logsOff()
{
    const QString guid = status().credentials().guid();
    IScreenServices::instance().exit(true);
    QVERIFY(m_program.tap(u"MessageBox.No"_s));
    QTRY_VERIFY(!PopUpStack::instance().isPopUpVisible());
    QVERIFY(!Application::instance().wayOut().isClosing());

    // What is open belongs to the student who leaves.
    bool isAnswered = false;
    IScreenServices::instance().showMessage({.message = u"Hello"_s, .ok = [&] { isAnswered = true; }});
    QVERIFY(IScreenServices::instance().showPopUp(u"LegalPopUpElement"_s));
    status().setShowSidemenu(true);
    IScreenServices::instance().exit(true);
    QVERIFY(m_program.tap(u"MessageBox.Yes"_s));
    QTRY_COMPARE(m_program.state(), STATE_Login);
    QVERIFY(!PopUpStack::instance().isPopUpVisible());
    QVERIFY(!isAnswered);
    QVERIFY(!status().showSidemenu());
    QVERIFY(!SessionData::student().isDataLoaded());
    // The next student's work is not that of one who leaves.
    QVERIFY(!Application::instance().wayOut().isClosing());
    QVERIFY(!m_program.keychain.stored->contains("new"));
    QCOMPARE(status().credentials().guid(), guid);
}

void tst_WayIn::logsInTheNextStudent()
{
    QSignalSpy states(&status(), &StatusManager::stateChanged);
    m_program.logIn(LearningService::DemoLogin, LearningService::DemoLogin);
    QTRY_COMPARE(m_program.state(), STATE_StartScreen);
    QTest::qWait(50);
    QCOMPARE(states.size(), 1);
}

void tst_WayIn::survivesAnErrorThatNobodyCaught()
{
    // The next tap works as before.
    int taps = 0;
    MessageRequest message{.message = u"Go on"_s};
    message.ok = [&taps] {
        ++taps;
        throw std::logic_error("Nobody expects this");
    };
    for (int tap = 1; tap <= 2; ++tap) {
        IScreenServices::instance().showMessage(message);
        QVERIFY(m_program.tap(u"MessageBox.Ok"_s));
        QCOMPARE(taps, tap);
    }
}

int main(int argc, char **argv)
{
    EventLoop application(argc, argv);
    tst_WayIn test;
    return QTest::qExec(&test, argc, argv);
}

#include "tst_WayIn.moc"
