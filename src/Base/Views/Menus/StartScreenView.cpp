#include "StartScreenView.h"

#include "Accessors.h"
#include "AdditionalTrainingView.h"
#include "Application.h"
#include "ApplicationFeatureContainer.h"
#include "Edition.h"
#include "Enum.h"
#include "ExamSimulationCacheContainer.h"
#include "ExamSimulationContainer.h"
#include "ExamSimulationStatistic.h"
#include "FlashCard.h"
#include "GetText.h"
#include "GuidedLearnPath.h"
#include "IScreenServices.h"
#include "Log4Flex.h"
#include "ManagementStatusContainer.h"
#include "PerceptionQuestionMenu.h"
#include "PracticalModuleMenu.h"
#include "PracticalPackageMenu.h"
#include "PracticeDataContainer.h"
#include "RequestManager.h"
#include "ScrollMemory.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "StringUtil.h"
#include "Student.h"
#include "TheoryTrainingView.h"
#include "TileCommands.h"
#include "WhileHere.h"

#include <cmath>
#include <stdexcept>

using namespace Enum;
using namespace Qt::StringLiterals;

namespace {

void ask(const QString &key, const std::function<void()> &yes, const std::function<void()> &no = {})
{
    // What the student has opened by then would cover the exam, whose time runs.
    const auto leave = [yes] {
        screen().closePopUps();
        yes();
    };
    screen().showMessage(
        {.message = getText(key), .icon = MessageRequest::Icon::Question, .yes = leave, .no = no});
}

/// What has been shown is sent at once, so that no other device shows it again.
void saveSettings()
{
    requests().sendSettings();
}

/// The student is asked about the exam again when it cannot be loaded.
void resumeExam(const QString &id, QString &asked)
{
    // While the question stood there, the student may have chosen to learn on without the service.
    if (status().refusesOffline(&status(), [id, &asked] { resumeExam(id, asked); }))
        return;
    const auto load = [id, &asked] {
        const Request *request = requests().loadExamSimulation(id);
        QObject::connect(request, &Request::failed, request, [&asked] { asked.clear(); });
        QObject::connect(request, &Request::done, request,
                         whileHere([] { SessionData::examSimulation().startLoadedExam(); }));
    };
    // The device may still have answers that the service lacks.
    SessionData::practiceData().submit(
        [load = whileHere(load), &asked](bool isSent) {
            if (isSent)
                load();
            else
                asked.clear();
        },
        {.isShown = true, .isForced = true});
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
    status().pushState(STATE_AdditionalTraining);
    status().pushState(trainer);
    SessionData::practiceQuestions().startPractice(questions);
}

} // namespace

StartScreenView::StartScreenView(QQuickItem *parent)
    : StartScreenBase(parent), m_flashCard(SessionData::getFlashCardByProductId(status().currentProductId()))
{
}

// What stands on the screen

QString StartScreenView::mainCommand() const
{
    const QString type = features().applicationType;
    if (type == APPLICATIONTYPE_Summit)
        return COMMAND_GuidedTraining;
    if (type == APPLICATIONTYPE_Ascent)
        return COMMAND_TheoryTraining;
    if (type == APPLICATIONTYPE_Tidepass)
        return student().hasRoadlens() ? COMMAND_TheoryTraining : COMMAND_PracticeByKnowledge;
    if (type == APPLICATIONTYPE_Swiftscan || type == APPLICATIONTYPE_Midway || type == APPLICATIONTYPE_Slate)
        return COMMAND_ExamSimulation;
    if (type == APPLICATIONTYPE_MidwayGuest) {
        return TileCommands::isAnyPraxisTrainingAvailable() ? COMMAND_PraxisTraining
               : student().hasRoadlens()                    ? COMMAND_Roadlens
                                                            : COMMAND_ShowQuestion;
    }
    refuseType(type);
}

QString StartScreenView::secondaryCommand() const
{
    if (student().hasRoadlens())
        return mainCommand() == COMMAND_Roadlens ? QString() : COMMAND_Roadlens;
    const QString type = features().applicationType;
    if (type == APPLICATIONTYPE_Summit || type == APPLICATIONTYPE_Ascent || type == APPLICATIONTYPE_Midway ||
        type == APPLICATIONTYPE_Slate)
        return TileCommands::isAnyPraxisTrainingAvailable() ? QString(COMMAND_PraxisTraining) : QString();
    if (type == APPLICATIONTYPE_Tidepass)
        return COMMAND_ExamSimulation;
    if (type == APPLICATIONTYPE_Swiftscan || type == APPLICATIONTYPE_MidwayGuest)
        return {};
    refuseType(type);
}

QString StartScreenView::additionalCommand() const
{
    if (settings().studentTheoreticalTestPassed() && !student().hasRoadlens())
        return COMMAND_ShowQuestion;
    const QString type = features().applicationType;
    if (type == APPLICATIONTYPE_Summit || type == APPLICATIONTYPE_Ascent || type == APPLICATIONTYPE_Slate ||
        type == APPLICATIONTYPE_Tidepass || type == APPLICATIONTYPE_Swiftscan)
        return COMMAND_AdditionalTraining;
    if (type == APPLICATIONTYPE_Midway) {
        const bool hasVariants = features().variantTrainer && settings().studentVariantTrainerEnabled;
        const bool hasAnimations = m_flashCard.animationCount() > 0 && features().animationTrainer &&
                                   settings().studentAnimationTrainerEnabled;
        return settings().studentTopicSheetEnabled || hasVariants || hasAnimations
                   ? COMMAND_AdditionalTraining
                   : COMMAND_ShowQuestion;
    }
    if (type == APPLICATIONTYPE_MidwayGuest)
        return mainCommand() == COMMAND_ShowQuestion ? QString() : COMMAND_ShowQuestion;
    refuseType(type);
}

QString StartScreenView::drivingSchoolLogoCommand() const
{
    return status().hasActiveEval() ? QString(COMMAND_Eval) : StartScreenBase::drivingSchoolLogoCommand();
}

bool StartScreenView::isOffered(const QString &command) const
{
    if (command == COMMAND_TheoryTraining)
        return !TheoryTrainingView::commands().isEmpty();
    if (command == COMMAND_AdditionalTraining)
        return AdditionalTrainingView::hasContent();
    if (command == COMMAND_PracticeByKnowledge)
        return features().practiceQuestionnaires();
    return command == COMMAND_ExamSimulation ? features().examSimulation()
                                             : StartScreenBase::isOffered(command);
}

// What the student is told

void StartScreenView::performStartupChecks()
{
    AdditionalTrainingView::resetScrollPosition();
    PracticalPackageMenu::resetScrollPosition();
    PracticalModuleMenu::resetScrollPosition();
    PerceptionQuestionMenu::resetScrollPosition();
    ScrollMemory::forget(u"Documents"_s);
    if (features().hasLearnPath() && SessionData::guidedLearnPath().showResetPositionHint())
        return;
    if (status().offlineMode())
        return;
    if (!playIntroVideo() && !resumeOpenExam() && !showArabicVersionHint() &&
        !TileCommands::startForcedExam() && !newPracticalPackagesAvailable() &&
        !startForcedVariantTraining() && !startForcedAnimationTraining() && !showRoadlensWithPraxisHint() &&
        !showSelfRatingInfoMessage())
        Log4Flex::debug("All startup checks passed!");
}

bool StartScreenView::playIntroVideo()
{
    if (std::isnan(features().introVideoId) || settings().studentIntroPlayed)
        return false;
    // A film that cannot be shown must not keep back everything else: each student waits for it once.
    static qint64 triedFor = 0;
    const qint64 student = ::student().accountId();
    if (std::exchange(triedFor, student) == student)
        return false;
    Application::instance().films().playIntroVideo(this, [] {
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
        const QString id = (student().*kind.openExam)();
        if (id.isEmpty() || id == kind.asked || settings().localIsExamCancelled(id) ||
            SessionData::practiceData().isFinished(id))
            continue;
        kind.asked = id;
        ask(kind.question, [id, &kind] { resumeExam(id, kind.asked); });
        return true;
    }
    return false;
}

bool StartScreenView::showArabicVersionHint()
{
    if (edition().multilingual || student().languages() != "DE;EN;AR"_L1 ||
        settings().studentIsArabicHintShown)
        return false;
    showMessage(getText(u"Info.ArabicVersion"_s));
    settings().setStudentIsArabicHintShown(true);
    saveSettings();
    return true;
}

bool StartScreenView::newPracticalPackagesAvailable()
{
    if (!features().interactivePracticalPackages() || !settings().generalRestrictPracticalPackageGroups ||
        !isNewPracticalPackageGroupAvailable())
        return false;
    ask(u"MainMenu.NewPracticalPackagesAvailable"_s, [] { status().goToState(STATE_PracticalPackages); });
    return true;
}

bool StartScreenView::isNewPracticalPackageGroupAvailable()
{
    const QStringList allowed =
        settings().studentAllowedPracticalPackageGroups->split(u';', Qt::SkipEmptyParts);
    const QStringList seen = settings().studentSeenPracticalPackageGroups->split(u';');
    return !std::ranges::all_of(allowed, [&](const QString &group) { return seen.contains(group); });
}

bool StartScreenView::startForcedVariantTraining() const
{
    if (!features().variantTrainer || !settings().studentForceVariantTraining)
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
    if (!features().animationTrainer || !settings().studentForceAnimationTraining)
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

bool StartScreenView::showRoadlensWithPraxisHint() const
{
    // It names the tile of the driving videos and the menu with the practical training.
    const bool hasBoth = hasTile(COMMAND_Roadlens) && hasTile(COMMAND_AdditionalTraining) &&
                         TileCommands::isAnyPraxisTrainingAvailable();
    if (!hasBoth || settings().studentRoadlensWithPraxisHintShown)
        return false;
    showMessage(getText(u"Info.RoadlensWithPraxis"_s));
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
    showMessage(getText(!isTheoryInfoDue     ? u"Document.SelfInfo"_s
                        : !isDocumentInfoDue ? u"TheoryLesson.SelfInfo"_s
                                             : u"DocumentTheory.SelfInfo"_s));
    if (isDocumentInfoDue)
        settings().setDocumentsSelfInfoPointed(true);
    if (isTheoryInfoDue)
        settings().setTheoryLessonSelfInfoPointed(true);
    return true;
}

#include "moc_StartScreenView.cpp"
