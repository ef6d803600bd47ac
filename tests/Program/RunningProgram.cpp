#include "RunningProgram.h"

#include "ComponentTest.h"
#include "ConfigContainer.h"
#include "Enum.h"
#include "ExamSimulationContainer.h"
#include "FrameClock.h"
#include "IQuestion.h"
#include "IQuestionVariant.h"
#include "LoadingSplashScreen.h"
#include "PopUpStack.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "Student.h"

#include <QTest>

using namespace Qt::StringLiterals;

RunningProgram::RunningProgram()
{
    m_service = std::make_unique<LearningService>(m_folder.path());
    if (!m_service->start())
        qFatal("The learning service does not start");
    SessionData::config().loadFromApplicationParameters(
        {{u"applicationKey"_s, Enum::ApplicationKey_ZUKT},
         {u"mobile"_s, u"true"_s},
         {u"httpServiceUrl"_s, m_service->descriptionAddress()},
         {u"httpEvalServiceUrl"_s, m_service->questionnaireAddress()},
         {u"httpVotingServiceUrl"_s, m_service->votingAddress()},
         {u"votingImageURL"_s, m_service->votingPictures()}});
}

void RunningProgram::start(MobileApplication::Form form)
{
    m_program = std::make_unique<WheelhouseAndroid>(form);
    m_program->startup(&keychain);
}

void RunningProgram::logIn(const QString &login, const QString &password)
{
    StatusManager::instance().resetLastError();
    RequestManager::instance().performLogin(login, password, true);
}

void RunningProgram::beginExam(const QString &language)
{
    QTRY_VERIFY(!SessionData::student().isDataLoaded());
    QVERIFY(tapNamed(language));
    // Everybody agrees to the terms anew.
    PopUpStack &popUps = PopUpStack::instance();
    for (const auto &[state, consent] :
         {std::pair(Enum::STATE_AGB, u"Student.AGBAccepted"_s),
          std::pair(Enum::STATE_DataPrivacy, u"Student.DataPrivacyAccepted"_s)}) {
        QTRY_COMPARE(RunningProgram::state(), state);
        QTRY_VERIFY(!popUps.isPopUpVisible());
        SessionData::settings().set(consent, u"true"_s);
        StatusManager::instance().continueApplicationStartup3();
    }
    QTRY_COMPARE(state(), Enum::STATE_ExamSimulation);
    // It begins with a page about the vehicles.
    QTRY_VERIFY(popUps.isPopUpVisible());
    QTRY_VERIFY(!LoadingSplashScreen::isVisible());
    QTRY_VERIFY((popUps.closeTopMostPopUp(), !popUps.isPopUpVisible()));
}

void RunningProgram::finishExam()
{
    ExamSimulationContainer &exam = SessionData::examSimulation();
    QVERIFY(exam.count() > 0);
    for (int i = 0; i < exam.count(); ++i) {
        exam.setCurrentIndex(i);
        exam.currentQuestion()->currentVariant()->answerCorrect();
    }
    exam.finishExamSimulation();
}

bool RunningProgram::tap(const QString &textKey)
{
    return tapNamed(SessionData::stringTable().getText(textKey));
}

bool RunningProgram::tapNamed(const QString &name)
{
    return tapFound([&] { return ComponentTest::find(window(), name); });
}

bool RunningProgram::tapPart(const char *name)
{
    return tapFound([&] { return ComponentTest::part<QQuickItem>(window(), name); });
}

bool RunningProgram::tapFound(const std::function<const QQuickItem *()> &find)
{
    const QRect inside({}, window().size());
    // Some slide in from outside.
    const auto canBeTapped = [&] {
        const QQuickItem *control = find();
        return control && inside.contains(ComponentTest::center(control)) && !isCovered() &&
               ComponentTest::isReady(control);
    };
    waitForNextFrame();
    if (!QTest::qWaitFor(canBeTapped, Long))
        return false;
    // A picture needs everything in its place.
    window().grabWindow();
    const QQuickItem *control = find();
    if (control)
        QTest::mouseClick(&window(), Qt::LeftButton, {}, ComponentTest::center(control));
    return control;
}

void RunningProgram::waitForNextFrame()
{
    const QObject context;
    bool isShown = false;
    // What a frame puts off follows at the one after it.
    FrameClock::instance().callInFrames(2, &context, [&] { isShown = true; });
    (void)QTest::qWaitFor([&] { return isShown; }, Long);
}

static bool covers(const QQuickItem *item)
{
    const auto children = item->childItems();
    return qobject_cast<const LoadingSplashScreen *>(item) || item->property("shields").toBool() ||
           std::ranges::any_of(children, covers);
}

bool RunningProgram::isCovered() const
{
    return covers(window().contentItem());
}

void RunningProgram::press(Qt::Key key)
{
    QTest::keyClick(&window(), key);
}

QString RunningProgram::state()
{
    return StatusManager::instance().currentState();
}
