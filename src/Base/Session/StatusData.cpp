#include "StatusData.h"

#include "Account.h"
#include "ConfigContainer.h"
#include "DateUtil.h"
#include "Edition.h"
#include "Enum.h"
#include "IScreenServices.h"
#include "Log4Flex.h"
#include "SessionData.h"
#include "StringTableContainer.h"

#include <QHash>

#include <stdexcept>

using namespace Qt::StringLiterals;

namespace {

// Beside the areas of Enum: what a state does that belongs to several.
constexpr int SameArea = -1;
constexpr int MainUnlessSet = -2;

/// The area that each state leads to; the machine knows no other states.
const QHash<QString, int> &areas()
{
    static const QHash<QString, int> areas = [] {
        const std::pair<int, QStringList> statesByArea[] = {
            {Enum::AREA_None,
             {Enum::STATE_ProductSelection,
              Enum::STATE_Login,
              Enum::STATE_LoginMidway,
              Enum::STATE_PassswordLost,
              Enum::STATE_LoginDemo,
              Enum::STATE_AGB,
              Enum::STATE_DataPrivacy,
              Enum::STATE_QMVUpgrade,
              Enum::STATE_NVQMVUpgrade,
              Enum::STATE_MediaItemCache,
              Enum::STATE_StartScreen,
              Enum::STATE_CalendarStartScreen,
              Enum::STATE_Register,
              Enum::STATE_Statistic,
              Enum::STATE_StatisticExamResult,
              Enum::STATE_VotingWithBlendedLearning,
              Enum::STATE_Calendar,
              Enum::STATE_TheoryLesson,
              Enum::STATE_Documents,
              Enum::STATE_UploadDocuments,
              Enum::STATE_ProfessionalDriverNews,
              Enum::STATE_FacebookConnect,
              Enum::STATE_ChangesInfo}},
            {Enum::AREA_Main,
             {Enum::STATE_GuidedStatus, Enum::STATE_TheoryLessonSelection, Enum::STATE_FinalStep,
              Enum::STATE_TheoryTraining}},
            {Enum::AREA_Praxis,
             {Enum::STATE_PracticalModules, Enum::STATE_PracticalModule, Enum::STATE_PerceptionQuestions,
              Enum::STATE_PerceptionQuestion, Enum::STATE_BreakingDistance, Enum::STATE_RightOfWaySituation,
              Enum::STATE_PracticalPackages, Enum::STATE_PracticalPackage, Enum::STATE_360Videos,
              Enum::STATE_Roadlens}},
            {Enum::AREA_Additional,
             {Enum::STATE_AdditionalTraining, Enum::STATE_bGQ_AdditionalTraining,
              Enum::STATE_BKF_AdditionalTraining}},
            {MainUnlessSet,
             {Enum::STATE_Question, Enum::STATE_ExamSimulation, Enum::STATE_ExamSimulationRUZ,
              Enum::STATE_ExamSimulationResult, Enum::STATE_PracticeByKnowledge, Enum::STATE_PracticeByTopics,
              Enum::STATE_PracticeByQuestionnaire, Enum::STATE_FlashCard, Enum::STATE_VariantTrainer,
              Enum::STATE_AnimationTrainer, Enum::STATE_NumericTrainer, Enum::STATE_RoadSignTrainer,
              Enum::STATE_PictureTrainer, Enum::STATE_ChangedQuestionTrainer}},
            {SameArea,
             {Enum::STATE_QuestionSearch, Enum::STATE_QuestionView, Enum::STATE_SyncBookPageSelection,
              Enum::STATE_EbookSelection, Enum::STATE_Ebook, Enum::STATE_AudioBook, Enum::STATE_VideoList,
              Enum::STATE_EvalStatus, Enum::STATE_EvalQuestion, Enum::STATE_EvalAward,
              Enum::STATE_Questionnaire, Enum::STATE_EducationalBook, Enum::STATE_EbookChapterSelection,
              Enum::STATE_TheoryInstruction}},
            {Enum::AREA_ProfessionalDriver,
             {Enum::STATE_FurtherTraining, Enum::STATE_bGQ_StartScreen, Enum::STATE_bGQ_PracticeByTopics,
              Enum::STATE_bGQ_SingleChoiceTrainer, Enum::STATE_bGQ_OpenQuestionsTrainer,
              Enum::STATE_bGQ_ChangedQuestionsTrainer, Enum::STATE_bGQ_ExamSimulation,
              Enum::STATE_BKF_StartScreen, Enum::STATE_BKF_PracticeByTopics,
              Enum::STATE_BKF_SingleChoiceTrainer, Enum::STATE_BKF_OpenQuestionsTrainer,
              Enum::STATE_BKF_ExamSimulation, Enum::STATE_EbookTraining}},
        };
        QHash<QString, int> result;
        for (const auto &[area, states] : statesByArea) {
            for (const QString &state : states)
                result.insert(state, area);
        }
        return result;
    }();
    return areas;
}

/// The screens in front of the session.
const QStringList &loginStates()
{
    static const QStringList states{Enum::STATE_Login, Enum::STATE_LoginDemo, Enum::STATE_PassswordLost,
                                    Enum::STATE_LoginMidway};
    return states;
}

} // namespace

void StatusData::goToState(QString state, const QVariant &param)
{
    if (Log4Flex::isDebugLogEnabled)
        Log4Flex::debug(u"Go to state: "_s + state);
    setState(state, param);
}

void StatusData::switchToState(QString state, const QVariant &param)
{
    if (!m_stateList.isEmpty())
        leaveState();
    if (Log4Flex::isDebugLogEnabled)
        Log4Flex::debug(u"Switch to state: "_s + state);
    setState(state, param);
}

void StatusData::returnToState(QString state, const QVariant &param)
{
    while (!m_stateList.isEmpty() && leaveState() != state) {
    }
    if (Log4Flex::isDebugLogEnabled)
        Log4Flex::debug(u"Return to state: "_s + state);
    setState(state, param);
}

void StatusData::pushState(QString state)
{
    if (Log4Flex::isDebugLogEnabled)
        Log4Flex::debug(u"State pushed: "_s + state);
    putOnTop(state);
    checkArea(state);
}

bool StatusData::returnToPrevState()
{
    if (m_stateList.size() < 2)
        return false;
    returnToState(previousState());
    return true;
}

void StatusData::clearStates()
{
    Log4Flex::debug("States cleared!");
    m_stateList.clear();
}

QString StatusData::previousState() const
{
    return m_stateList.size() < 2 ? QString() : m_stateList[m_stateList.size() - 2];
}

QString StatusData::leaveState()
{
    const QString state = m_stateList.takeLast();
    if (Log4Flex::isDebugLogEnabled)
        Log4Flex::debug(u"Leave state: "_s + state);
    return state;
}

void StatusData::putOnTop(const QString &state)
{
    while (!m_stateList.isEmpty() && m_stateList.last() == state) {
        m_stateList.removeLast();
        if (SessionData::config().messageBoxLoggerEnabled())
            showError(u"New state is already latest state!"_s);
    }
    m_stateList.append(state);
}

void StatusData::setState(const QString &state, const QVariant &param)
{
    putOnTop(state);
    m_currentState = state;
    checkProduct();
    if (loginStates().contains(state))
        setOfflineMode(false);
    SessionData::stringTable().setForceFallbackLanguage(!supportMultiLanguage());
    checkArea(state);
    emit stateChanged(state, param);
    IScreenServices::instance().completePreloader();
}

void StatusData::checkProduct()
{
    const ConfigContainer &config = SessionData::config();
    // Only the base edition changes its product with the screen.
    if (const int product = SessionData::edition().product; product != Enum::PRODUCT_TARNWICK)
        return setCurrentProductId(product);

    const int startProduct = config.euBkfApp ? Enum::PRODUCT_EUBKF : Enum::PRODUCT_TARNWICK;
    const QHash<QString, int> products{
        {QString(), startProduct},
        {Enum::STATE_Login, startProduct},
        {Enum::STATE_ProductSelection, startProduct},
        {Enum::STATE_StartScreen, Enum::PRODUCT_TARNWICK},
        {Enum::STATE_CalendarStartScreen, Enum::PRODUCT_TARNWICK},
        {Enum::STATE_NVQMVUpgrade, Enum::PRODUCT_BGQ},
        {Enum::STATE_bGQ_StartScreen, Enum::PRODUCT_BGQ},
        {Enum::STATE_BKF_StartScreen, Enum::PRODUCT_BKF},
        {Enum::STATE_FurtherTraining, Enum::PRODUCT_EUBKF},
        {Enum::STATE_ProfessionalDriverNews, Enum::PRODUCT_ProfessionalDriverNews},
    };
    // Every other screen belongs to the product that it was entered from.
    setCurrentProductId(products.value(m_currentState, m_currentProductId));
}

void StatusData::setCurrentProductId(int product)
{
    if (product == m_currentProductId)
        return;
    m_currentProductId = product;
    emit productChanged();
}

bool StatusData::supportMultiLanguage() const
{
    return m_currentProductId != Enum::PRODUCT_EUBKF && m_currentProductId != Enum::PRODUCT_BGQ &&
           m_currentProductId != Enum::PRODUCT_BKF &&
           m_currentProductId != Enum::PRODUCT_ProfessionalDriverNews;
}

void StatusData::checkArea(const QString &state)
{
    const auto found = areas().constFind(state);
    if (found == areas().constEnd())
        throw std::logic_error("Not implemented!");
    int area = *found;
    if (area == MainUnlessSet)
        area = m_currentArea == Enum::AREA_None ? Enum::AREA_Main : SameArea;
    if (area == SameArea || area == m_currentArea)
        return;
    m_currentArea = area;
    emit areaChanged();
}

bool StatusData::isTarnwickActive() const
{
    return m_currentProductId == Enum::PRODUCT_SANDREEF || m_currentProductId == Enum::PRODUCT_GEARLING ||
           m_currentProductId == Enum::PRODUCT_TARNWICK || m_currentProductId == Enum::PRODUCT_ASK_GRID;
}

bool StatusData::isBrindleCheckActive() const
{
    return m_currentProductId == Enum::PRODUCT_BGQ || m_currentProductId == Enum::PRODUCT_BKF;
}

bool StatusData::isMRActive() const
{
    return m_currentProductId == Enum::PRODUCT_SANDREEF;
}

bool StatusData::isAtLogin() const
{
    return isIn(loginStates());
}

void StatusData::setOfflineMode(bool offline)
{
    if (offline == m_offlineMode)
        return;
    m_offlineMode = offline;
    if (offline)
        // Long ago, so that the first request after it starts a new session.
        m_lastRequest = QDateTime::fromMSecsSinceEpoch(1);
    emit offlineModeChanged();
    if (m_offlineMode)
        emit offlineModeQuestionCountChanged();
}

bool StatusData::isSessionExpired(bool shortLimit) const
{
    if (!SessionData::account().isDataLoaded() || !m_lastRequest.isValid())
        return false;
    return m_lastRequest.secsTo(DateUtil::now()) >= (shortLimit ? 60 : 1800);
}

#include "moc_StatusData.cpp"
