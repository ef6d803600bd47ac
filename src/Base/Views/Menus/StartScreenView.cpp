#include "StartScreenView.h"

#include "AdditionalTrainingView.h"
#include "Application.h"
#include "ApplicationFeatureContainer.h"
#include "ConfigContainer.h"
#include "Enum.h"
#include "ExamSimulationCacheContainer.h"
#include "ExamSimulationContainer.h"
#include "ExamSimulationStatistic.h"
#include "FlashCard.h"
#include "GuidedLearnPath.h"
#include "IScreenServices.h"
#include "Log4Flex.h"
#include "ManagementStatusContainer.h"
#include "PerceptionQuestionMenu.h"
#include "PracticalModuleMenu.h"
#include "PracticalPackageMenu.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "StringUtil.h"
#include "Student.h"
#include "TileBase.h"

#include <cmath>
#include <stdexcept>

using namespace Enum;
using namespace Qt::StringLiterals;

namespace {

/// The message with the counts was shown once in this run of the app; from then on it is always that one.
bool s_showMultiForcedText = false;

SettingContainer &settings()
{
    return SessionData::settings();
}

QString text(const QString &key)
{
    return SessionData::stringTable().getText(key);
}

void tell(const QString &key)
{
    IScreenServices::instance().showMessage({.message = text(key)});
}

void ask(const QString &key, const std::function<void()> &yes, const std::function<void()> &no = {})
{
    IScreenServices::instance().showMessage(
        {.message = text(key), .icon = MessageRequest::Icon::Question, .yes = yes, .no = no});
}

/// What has been shown is sent at once, so that no other device shows it again.
void saveSettings()
{
    RequestManager::instance().saveSettings(false);
}

[[noreturn]] void refuseType(const QString &type)
{
    throw std::logic_error(u"Application type '%1' not implemented!"_s.arg(type).toStdString());
}

/// Practises what the school asks for, above the trainer and its menu.
void startForcedTraining(const FlashCard &flashCard, int practiceType, const QString &trainer,
                         void (SettingContainer::*setForced)(bool))
{
    SessionData::practiceQuestions().initialize(practiceType);
    // The flash cards choose the trainer's questions as long as the training is asked for.
    QList<qint64> questions = flashCard.getQuestionList(0);
    if (questions.isEmpty())
        questions = flashCard.getQuestionList(1);
    (settings().*setForced)(false);
    if (questions.isEmpty())
        return;
    StatusManager::instance().pushState(STATE_AdditionalTraining);
    StatusManager::instance().pushState(trainer);
    SessionData::practiceQuestions().startPractice(questions, false);
}

} // namespace

StartScreenView::StartScreenView(QQuickItem *parent)
    : StartScreenBase(parent),
      m_flashCard(SessionData::getFlashCardByProductId(StatusManager::instance().currentProductId()))
{
}

// What stands on the screen

QString StartScreenView::mainCommand() const
{
    const QString type = SessionData::applicationFeatures().applicationType;
    if (type == APPLICATIONTYPE_Summit)
        return COMMAND_GuidedTraining;
    if (type == APPLICATIONTYPE_Ascent)
        return COMMAND_TheoryTraining;
    if (type == APPLICATIONTYPE_Tidepass)
        return SessionData::student().hasRoadlens() ? COMMAND_TheoryTraining : COMMAND_PracticeByKnowledge;
    if (type == APPLICATIONTYPE_Swiftscan || type == APPLICATIONTYPE_Midway || type == APPLICATIONTYPE_Slate)
        return COMMAND_ExamSimulation;
    if (type == APPLICATIONTYPE_MidwayGuest)
        return COMMAND_PraxisTraining;
    refuseType(type);
}

QString StartScreenView::secondaryCommand() const
{
    if (SessionData::student().hasRoadlens())
        return COMMAND_Roadlens;
    const ApplicationFeatureContainer &features = SessionData::applicationFeatures();
    const QString type = features.applicationType;
    if (type == APPLICATIONTYPE_Summit || type == APPLICATIONTYPE_Ascent || type == APPLICATIONTYPE_Midway ||
        type == APPLICATIONTYPE_Slate)
        return TileBase::isAnyPraxisTrainingAvailable() ? QString(COMMAND_PraxisTraining) : QString();
    if (type == APPLICATIONTYPE_Tidepass)
        return COMMAND_ExamSimulation;
    if (type == APPLICATIONTYPE_Swiftscan || type == APPLICATIONTYPE_MidwayGuest)
        return {};
    refuseType(type);
}

QString StartScreenView::additionalCommand() const
{
    if (settings().studentTheoreticalTestPassed() && !SessionData::student().hasRoadlens())
        return COMMAND_ShowQuestion;
    const ApplicationFeatureContainer &features = SessionData::applicationFeatures();
    const QString type = features.applicationType;
    if (type == APPLICATIONTYPE_Summit || type == APPLICATIONTYPE_Ascent || type == APPLICATIONTYPE_Slate ||
        type == APPLICATIONTYPE_Tidepass || type == APPLICATIONTYPE_Swiftscan)
        return COMMAND_AdditionalTraining;
    if (type == APPLICATIONTYPE_Midway) {
        const bool hasVariants = features.variantTrainer && settings().studentVariantTrainerEnabled;
        const bool hasAnimations = m_flashCard.animationCount() > 0 && features.animationTrainer &&
                                   settings().studentAnimationTrainerEnabled;
        return settings().studentTopicSheetEnabled || hasVariants || hasAnimations
                   ? COMMAND_AdditionalTraining
                   : COMMAND_ShowQuestion;
    }
    if (type == APPLICATIONTYPE_MidwayGuest)
        return COMMAND_ShowQuestion;
    refuseType(type);
}

QString StartScreenView::drivingSchoolLogoCommand() const
{
    return StatusManager::instance().hasActiveEval() ? QString(COMMAND_Eval)
                                                     : StartScreenBase::drivingSchoolLogoCommand();
}

// What the student is told

void StartScreenView::performStartupChecks()
{
    AdditionalTrainingView::resetScrollPosition();
    PracticalPackageMenu::resetScrollPosition();
    PracticalModuleMenu::resetScrollPosition();
    PerceptionQuestionMenu::resetScrollPosition();
    if (SessionData::applicationFeatures().guidedLearnPath &&
        SessionData::guidedLearnPath().showResetPositionHint())
        return;
    if (StatusManager::instance().offlineMode())
        return;
    if (!playIntroVideo() && !resumeOpenExam() && !showArabicVersionHint() && !startForcedExam() &&
        !newPracitcalPackagesAvailable() && !startForcedVariantTraining() &&
        !startForcedAnimationTraining() && !showRoadlensWihtPraxisHint() && !showSelfRatingInfoMessage())
        Log4Flex::debug("All startup checks passed!");
}

bool StartScreenView::playIntroVideo()
{
    if (std::isnan(SessionData::applicationFeatures().introVideoId) || settings().studentIntroPlayed)
        return false;
    // A film that cannot be shown must not keep back everything else: each student waits for it once.
    static qint64 triedFor = 0;
    const qint64 student = SessionData::student().accountId();
    if (std::exchange(triedFor, student) == student)
        return false;
    Application::instance().playIntroVideo(this, [] {
        settings().setStudentIntroPlayed(true);
        saveSettings();
    });
    return true;
}

bool StartScreenView::resumeOpenExam()
{
    struct Kind
    {
        QString (Student::*openExam)() const;
        QString question;
        /// The last one that the student was asked about in this run of the app.
        QString asked;
    };
    static Kind kinds[] = {
        {&Student::openForcedExamSimulation, u"StartScreen.ResumeForcedExamSimulation"_s, {}},
        {&Student::openExamSimulation, u"StartScreen.ResumeExamSimulation"_s, {}},
        {&Student::openMockExam, u"StartScreen.ResumeMockExamSimulation"_s, {}},
    };
    for (Kind &kind : kinds) {
        const QString id = (SessionData::student().*kind.openExam)();
        if (id.isEmpty() || id == kind.asked)
            continue;
        kind.asked = id;
        ask(kind.question, [id, &kind] {
            if (!TileBase::isScreenBuilt(STATE_ExamSimulation))
                return;
            const Request *request = RequestManager::instance().loadExamSimulation(id);
            QObject::connect(request, &Request::failed, request, [&kind] { kind.asked.clear(); });
            QObject::connect(request, &Request::done, request, [] {
                const auto exam = SessionData::practiceData().examData();
                if (!exam)
                    return;
                SessionData::examSimulation().initialize(exam->practiceType());
                SessionData::examSimulation().startExam(exam, false);
            });
        });
        return true;
    }
    return false;
}

bool StartScreenView::showArabicVersionHint()
{
    if (SessionData::config().tarnwickMR() || SessionData::student().languages() != "DE;EN;AR"_L1 ||
        settings().studentIsArabicHintShown)
        return false;
    tell(u"Info.ArabicVersion"_s);
    settings().setStudentIsArabicHintShown(true);
    saveSettings();
    return true;
}

bool StartScreenView::startForcedExam()
{
    if (!SessionData::applicationFeatures().examSimulation() ||
        SessionData::examSimulationStatistic().countRemainingForcedExam() == 0)
        return false;
    if (!SessionData::config().tarnwickMR()) {
        const auto start = [] {
            if (!TileBase::isScreenBuilt(STATE_ExamSimulation))
                return;
            SessionData::examSimulation().initialize(PRACTICE_ForcedExamSimulation);
            SessionData::examSimulationCache().startExamSimulation(false);
        };
        IScreenServices::instance().showMessage({.message = forcedMessageText(),
                                                 .yesLabel = text(u"MessageBox.StartForcedExam"_s),
                                                 .noLabel = text(u"MessageBox.NotNow"_s),
                                                 .yes = start});
    }
    return true;
}

QString StartScreenView::forcedMessageText()
{
    const bool isEnforced = settings().studentEnforceForcedExam;
    const int remaining = SessionData::examSimulationStatistic().countRemainingForcedExam();
    if (remaining == 1 && !s_showMultiForcedText) {
        return text(isEnforced ? u"MainMenu.EnforcedForcedExamAvailable"_s
                               : u"MainMenu.ForcedExamAvailable2"_s);
    }
    s_showMultiForcedText = true;
    const double count = settings().studentForcedExamCount;
    return StringUtil::fill(text(isEnforced ? u"MainMenu.MultiEnforcedForcedExamAvailable"_s
                                            : u"MainMenu.MultiForcedExamAvailable"_s),
                            StringUtil::fromNumber(count - remaining), StringUtil::fromNumber(count));
}

bool StartScreenView::newPracitcalPackagesAvailable()
{
    if (!SessionData::applicationFeatures().interactivePracticalPackages() ||
        !settings().generalRestrictPracticalPackageGroups || !isNewPracticalPackgeGroupAvailable())
        return false;
    ask(u"MainMenu.NewPracticalPackagesAvailable"_s, [] {
        if (TileBase::isScreenBuilt(STATE_PracticalPackages))
            StatusManager::instance().goToState(STATE_PracticalPackages);
    });
    return true;
}

bool StartScreenView::isNewPracticalPackgeGroupAvailable()
{
    const QStringList allowed =
        settings().studentAllowedPracticalPackageGroups->split(u';', Qt::SkipEmptyParts);
    const QStringList seen = settings().studentSeenPracticalPackageGroups->split(u';');
    return !std::ranges::all_of(allowed, [&](const QString &group) { return seen.contains(group); });
}

bool StartScreenView::startForcedVariantTraining() const
{
    if (!SessionData::applicationFeatures().variantTrainer || !settings().studentForceVariantTraining)
        return false;
    ask(
        u"MainMenu.ForcedVariantTrainingAvailable"_s,
        [&flashCard = m_flashCard] {
            startForcedTraining(flashCard, PRACTICE_VariantTrainer, STATE_VariantTrainer,
                                &SettingContainer::setStudentForceVariantTraining);
        },
        [] { settings().setStudentForceVariantTraining(false); });
    return true;
}

bool StartScreenView::startForcedAnimationTraining() const
{
    if (!SessionData::applicationFeatures().animationTrainer || !settings().studentForceAnimationTraining)
        return false;
    ask(
        u"MainMenu.ForcedAnimationTrainingAvailable"_s,
        [&flashCard = m_flashCard] {
            startForcedTraining(flashCard, PRACTICE_AnimationTrainer, STATE_AnimationTrainer,
                                &SettingContainer::setStudentForceAnimationTraining);
        },
        [] { settings().setStudentForceAnimationTraining(false); });
    return true;
}

bool StartScreenView::showRoadlensWihtPraxisHint()
{
    if (!SessionData::student().hasRoadlens() || !TileBase::isAnyPraxisTrainingAvailable() ||
        settings().studentRoadlensWithPraxisHintShown)
        return false;
    tell(u"Info.RoadlensWithPraxis"_s);
    settings().setStudentRoadlensWithPraxisHintShown(true);
    return true;
}

bool StartScreenView::showSelfRatingInfoMessage()
{
    const ManagementStatusContainer &school = SessionData::managementStatus();
    const bool isDocumentInfoDue = !school.documentsFromTally() && settings().selfCaptureDocumentsActive &&
                                   !settings().documentsSelfInfoPointed;
    const bool isTheoryInfoDue =
        !(school.theoreticalLessonsFromTally() && school.practicalLessonsFromTally()) &&
        settings().selfCaptureTheoryLessonActive && !settings().theoryLessonSelfInfoPointed;
    if (!isDocumentInfoDue && !isTheoryInfoDue)
        return false;
    tell(!isTheoryInfoDue     ? u"Document.SelfInfo"_s
         : !isDocumentInfoDue ? u"TheoryLesson.SelfInfo"_s
                              : u"DocumentTheory.SelfInfo"_s);
    if (isDocumentInfoDue)
        settings().setDocumentsSelfInfoPointed(true);
    if (isTheoryInfoDue)
        settings().setTheoryLessonSelfInfoPointed(true);
    return true;
}

#include "moc_StartScreenView.cpp"
