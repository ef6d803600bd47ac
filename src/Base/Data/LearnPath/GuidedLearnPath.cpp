#include "GuidedLearnPath.h"

#include "ApplicationFeatureContainer.h"
#include "Enum.h"
#include "FlashCard.h"
#include "FrameClock.h"
#include "GetText.h"
#include "IRequestManager.h"
#include "IScreenServices.h"
#include "IStatusManager.h"
#include "PracticeData.h"
#include "PracticeQuestionContainer.h"
#include "QuestionCacheContainer.h"
#include "RoadlensUtil.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "Share.h"
#include "StatusData.h"
#include "Student.h"
#include "TheoryLessonContainer.h"
#include "Topic.h"
#include "TopicTreeContainer.h"
#include "WhileHere.h"
#include "Xml.h"

#include <algorithm>
#include <utility>

using namespace Qt::StringLiterals;

namespace {

const FlashCard &flashCards()
{
    return SessionData::getFlashCardByProductId(Enum::PRODUCT_TARNWICK);
}

const QuestionCacheContainer &catalogue()
{
    return SessionData::getQuestionsByProductId(Enum::PRODUCT_TARNWICK);
}

bool isStartScreenShown()
{
    return StatusData::instance().currentState() == Enum::STATE_StartScreen;
}

void openState(const QString &state)
{
    if (isStartScreenShown())
        StatusData::instance().goToState(state);
    else
        StatusData::instance().switchToState(state);
}

int percentage(int part, int total)
{
    return part * 100 / std::max(1, total);
}

} // namespace

void GuidedLearnPath::loadDataFromXML(const pugi::xml_node &element)
{
    m_loaded = true;
    m_position = Xml::count(element, "CurrentStepIndex");
    m_steps.clear();
    for (const pugi::xml_node child : Xml::Elements(element))
        m_steps.push_back(std::make_unique<LearnPathStep>(child));
    emit loaded();
    checkPosition();
    enqueueDelayedChangeEvent();
}

void GuidedLearnPath::cleanup()
{
    m_loaded = false;
    m_steps.clear();
    m_position = 0;
    m_runPlace.reset();
    m_newQuestionList = false;
    m_wasReset = false;
}

void GuidedLearnPath::registerEventListener()
{
    const auto update = [this] {
        if (!isLoaded())
            return;
        checkPosition();
        enqueueDelayedChangeEvent();
    };
    connect(&flashCards(), &FlashCard::change, this, update);
    connect(&catalogue(), &QuestionCacheContainer::change, this, update);
}

bool GuidedLearnPath::isLoaded() const
{
    return m_loaded && SessionData::isLoaded() && !IRequestManager::instance().hasWaitingRequests() &&
           flashCards().isLoaded() && catalogue().isLoaded() && hasQuestions();
}

void GuidedLearnPath::afterRequests(const QObject *context, const std::function<void()> &call)
{
    if (IRequestManager::instance().hasWaitingRequests())
        FrameClock::instance().callLater(context, [context, call] { afterRequests(context, call); });
    else
        call();
}

void GuidedLearnPath::startAfterRequests()
{
    afterRequests(this, whileHere([this] { start(); }));
}

bool GuidedLearnPath::hasQuestions() const
{
    return flashCards().unfilteredCount() > 0 && std::ranges::any_of(m_steps, [](const auto &step) {
               return !questionsOfStep(*step, Exclude::None).isEmpty();
           });
}

LearnPathStep *GuidedLearnPath::stepAtPosition() const
{
    return m_position < int(m_steps.size()) ? m_steps[size_t(m_position)].get() : nullptr;
}

const LearnPathStep *GuidedLearnPath::currentStep() const
{
    return stepAtPosition();
}

int GuidedLearnPath::niveauIndex() const
{
    const LearnPathStep *step = currentStep();
    return step ? step->niveauIndex() : 3;
}

int GuidedLearnPath::stepIndex() const
{
    const LearnPathStep *step = currentStep();
    if (!step)
        return StepCount;
    // Some steps are numbered within their level.
    const int first = step->niveauIndex() == 2 ? 6 : step->niveauIndex() == 1 ? 3 : 0;
    return std::max(first, step->stepIndex());
}

double GuidedLearnPath::stepId() const
{
    const LearnPathStep *step = currentStep();
    return step ? step->stepId() : -1;
}

int GuidedLearnPath::stepTotalCount() const
{
    const LearnPathStep *step = currentStep();
    return step ? step->stepTotalCount() : 0;
}

int GuidedLearnPath::stepCorrectCount() const
{
    const LearnPathStep *step = currentStep();
    return step ? step->stepCorrectCount() : 0;
}

int GuidedLearnPath::stepCorrectPercentage() const
{
    return percentage(stepCorrectCount(), stepTotalCount());
}

int GuidedLearnPath::status() const
{
    return completed() ? 100 : percentage(stepIndex(), StepCount) + stepCorrectPercentage() / StepCount;
}

int GuidedLearnPath::statusCorrectCount() const
{
    const LearnPathStep *step = currentStep();
    return step ? step->statusCorrectCount() : 0;
}

int GuidedLearnPath::statusWrongCount() const
{
    const LearnPathStep *step = currentStep();
    return step ? step->statusWrongCount() : 0;
}

int GuidedLearnPath::statusCorrectPercentage() const
{
    return int(percentOf(statusCorrectCount(), std::max(1, statusTotalCount())));
}

bool GuidedLearnPath::completed() const
{
    if (isAtEnd())
        return true;
    // The service may have sent fewer steps.
    if (!currentStep())
        return hasQuestions();
    // Whoever has learned everything is done, also before going on through steps that ask nothing any more.
    return std::all_of(m_steps.cbegin() + m_position, m_steps.cend(),
                       [this](const auto &step) { return openQuestions(*step).isEmpty(); }) &&
           hasQuestions();
}

bool GuidedLearnPath::currentNiveauCompleted() const
{
    const LearnPathStep *step = currentStep();
    return step && stepIndex() == 3 * (niveauIndex() + 1) - 1 && step->allCorrect() &&
           (m_position != LastStep || completed());
}

bool GuidedLearnPath::isNiveauCompleted(int niveau) const
{
    return niveauIndex() > niveau || (niveauIndex() == niveau && currentNiveauCompleted());
}

const PracticeDataQuestion *GuidedLearnPath::getQuestion(qint64 questionId) const
{
    const LearnPathStep *step = currentStep();
    return step ? step->getQuestion(questionId) : nullptr;
}

bool GuidedLearnPath::takeNewQuestionList()
{
    return std::exchange(m_newQuestionList, false);
}

void GuidedLearnPath::addTopicListToQuestionList(QList<qint64> &questionIds, const QList<Topic *> &topics,
                                                 const LearnPathStep &step, Exclude exclude)
{
    const auto belongs = [&](qint64 id) {
        if (questionIds.contains(id))
            return false;
        const auto question = catalogue().getQuestion(id);
        if (!question || question->weight() > step.niveauIndex())
            return false;
        const auto card = flashCards().getQuestion(id);
        if (!card || (exclude == Exclude::Correct && card->isLastAnswerCorrect()))
            return false;
        // Whether a question without a learning state was ever answered nobody knows.
        return exclude != Exclude::Answered || (flashCards().hasQuestion(id) && !card->isAnswered());
    };
    for (const Topic *topic : topics) {
        addTopicListToQuestionList(questionIds, topic->subTopics(), step, exclude);
        for (const QuestionStatus &question : topic->questions()) {
            if (belongs(question.id()))
                questionIds.append(question.id());
        }
    }
}

QList<qint64> GuidedLearnPath::questionsOfStep(const LearnPathStep &step, Exclude exclude)
{
    QList<qint64> questionIds;
    for (const auto &topic : step.topicList())
        addTopicListToQuestionList(questionIds, {topic.get()}, step, exclude);
    return questionIds;
}

void GuidedLearnPath::start()
{
    if (!isLoaded())
        return;
    SettingContainer &settings = SessionData::settings();
    settings.setStudentGuidedStarted(true);
    checkPosition();
    if (isAtEnd()) {
        if (SessionData::student().hasRoadlens() && !settings.studentRoadlensFinalStepOffered) {
            settings.setStudentRoadlensFinalStepOffered(true);
            offerRoadlens(u"Roadlens.FinalStepOffer"_s);
        }
        openState(Enum::STATE_FinalStep);
        return;
    }
    const QList<qint64> questionIds = buildQuestionList();
    if (questionIds.isEmpty()) {
        m_newQuestionList = false;
        gotoNextStep();
        return;
    }
    PracticeQuestionContainer &practice = SessionData::practiceQuestions();
    practice.initialize(Enum::PRACTICE_GuidedLearnPath);
    practice.startPractice(questionIds, {.switchTo = !isStartScreenShown()});
}

/// The last step also asks what no other one has: which lessons the student chose must not decide what is
/// learned.
QList<qint64> GuidedLearnPath::neverAsked(const LearnPathStep &lastStep)
{
    QList<qint64> questionIds;
    addTopicListToQuestionList(questionIds,
                               SessionData::getTopicTreeByProductId(Enum::PRODUCT_TARNWICK).topicTree(),
                               lastStep, Exclude::Answered);
    return questionIds;
}

/// The questions with which the step goes on; none when it is done.
QList<qint64> GuidedLearnPath::openQuestions(const LearnPathStep &step) const
{
    QList<qint64> questionIds;
    const bool isRetry = step.allAnswered();
    for (const auto &question : step.questionList()) {
        if (!isRetry || !question->isCorrect())
            questionIds.append(question->questionId());
    }
    if (step.questionList().isEmpty())
        questionIds = questionsOfStep(step, Exclude::Correct);
    return questionIds.isEmpty() && &step == m_steps.back().get() ? neverAsked(step) : questionIds;
}

QList<qint64> GuidedLearnPath::buildQuestionList()
{
    LearnPathStep *step = stepAtPosition();
    if (!step)
        return {};
    const QList<qint64> questionIds = openQuestions(*step);
    if (questionIds.isEmpty() || !step->allAnswered())
        return questionIds;
    m_newQuestionList = true;
    const bool isRetry = !step->allCorrect();
    step->clearQuestionList();
    return isRetry ? questionIds : FlashCard::buildRandomQuestionList(questionIds);
}

bool GuidedLearnPath::isTheoryLessonSelectionDue() const
{
    const LearnPathStep *step = currentStep();
    const TheoryLessonContainer &lessons = SessionData::theoryLessons();
    return !StatusData::instance().offlineMode() && step && step->stepIndex() >= 2 && m_position < LastStep &&
           lessons.isLoaded() && lessons.isExpired();
}

void GuidedLearnPath::gotoNextStep()
{
    const bool isDone = completed();
    if (!isDone && isTheoryLessonSelectionDue()) {
        // The lessons are for the steps that the service takes for those to come.
        SessionData::practiceData().submit();
        openState(Enum::STATE_TheoryLessonSelection);
        return;
    }
    SettingContainer &settings = SessionData::settings();
    if (!isDone && SessionData::student().hasRoadlens() && !settings.studentRoadlensStep4Offered &&
        m_position > 2) {
        settings.setStudentRoadlensStep4Offered(true);
        offerRoadlens(u"Roadlens.Step4Offer"_s);
        return;
    }
    m_position = isDone ? StepCount : m_position + 1;
    IStatusManager &manager = IStatusManager::instance();
    const LearnPathStep *step = currentStep();
    if (!step || openQuestions(*step).isEmpty()) {
        recordPosition();
    } else if (StatusData::instance().offlineMode() && manager.remainingOfflineQuestionCount() == 0) {
        // A step seems done while none of its questions has been asked.
        --m_position;
        manager.handleNoOfflineQuestions([this] { startAfterRequests(); }, OfflineEnd::UsedUp);
        return;
    }
    if (isAtEnd()) {
        // The path is completed, whether or not the service knows it yet.
        SessionData::practiceData().submit([this](bool) { startAfterRequests(); }, {.isShown = true});
        return;
    }
    enqueueDelayedChangeEvent();
    start();
}

/// The service learns the student's place from the runs. Where there is nothing to practise, an empty one
/// tells it.
void GuidedLearnPath::recordPosition()
{
    PracticeDataContainer &practiceData = SessionData::practiceData();
    beginRun();
    practiceData.save(practiceData.getPracticeData(Enum::PRACTICE_GuidedLearnPath));
}

void GuidedLearnPath::offerRoadlens(const QString &key)
{
    RoadlensUtil::offerRoadlens(key);
    IRequestManager::instance().sendSettings();
}

/// Goes back to the first step of the last level that has questions which were never answered.
void GuidedLearnPath::checkPosition()
{
    if (!isLoaded() || !SessionData::applicationFeatures().guidedLearnPath ||
        flashCards().unansweredCount() == 0)
        return;
    const int end = std::min(m_position, int(m_steps.size()));
    for (int position = 6; position < end; ++position) {
        LearnPathStep &step = *m_steps[size_t(position)];
        if (questionsOfStep(step, Exclude::Answered).isEmpty())
            continue;
        m_wasReset = true;
        step.clearQuestionList();
        m_position = position;
        enqueueDelayedChangeEvent();
        return;
    }
}

bool GuidedLearnPath::showResetPositionHint()
{
    if (!std::exchange(m_wasReset, false))
        return false;
    IScreenServices::instance().showMessage({.message = getText(u"LearnPath.ResetPositionHint"_s),
                                             .yesLabel = getText(u"MainMenu.ContinueGuided"_s),
                                             .noLabel = getText(u"Command.Close"_s),
                                             .yes = [this] { startAfterRequests(); }});
    return true;
}

void GuidedLearnPath::applyPracticeData(const PracticeData &run)
{
    if (run.learnPathStepIndex() > m_position)
        m_position = int(std::min(run.learnPathStepIndex(), double(StepCount)));
    const auto step = std::ranges::find_if(
        m_steps, [&run](const auto &candidate) { return candidate->stepId() == run.learnPathStepId(); });
    if (step != m_steps.end()) {
        if (run.newQuestionList())
            (*step)->clearQuestionList();
        (*step)->applyPracticeData(run);
    }
    enqueueDelayedChangeEvent();
}

#include "moc_GuidedLearnPath.cpp"
