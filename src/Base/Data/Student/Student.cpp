#include "Student.h"

#include "ApplicationFeatureContainer.h"
#include "DateUtil.h"
#include "Edition.h"
#include "Enum.h"
#include "ExamSimulationStatistic.h"
#include "FlashCard.h"
#include "GetText.h"
#include "GuidedLearnPath.h"
#include "INotificationManager.h"
#include "IPushNotificationManager.h"
#include "IStatusManager.h"
#include "Log4Flex.h"
#include "PracticeDataQuestion.h"
#include "QuestionCacheContainer.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "Share.h"
#include "StringTableContainer.h"
#include "StringUtil.h"

#include <QSet>

#include <algorithm>
#include <cmath>
#include <limits>

using namespace Qt::StringLiterals;

namespace {

const FlashCard &mainFlashCards()
{
    return SessionData::getFlashCardByProductId(Enum::PRODUCT_TARNWICK);
}

} // namespace

void Student::loadFromXML(const pugi::xml_node &element)
{
    // What the student does is stored and sent for an account.
    if (Xml::id(element, "AccountId") <= 0) {
        Log4Flex::error(u"Student data without an account"_s);
        return;
    }
    m_element = Xml::keep(element);
    resetForecast();
    if (loadStringTable())
        loadStringTables();

    SettingContainer &settings = SessionData::settings();
    if (hasTarnwick()) {
        settings.setLocalQMVIdentifier(QStringList{accountKey(), StringUtil::fromNumber(qmv()),
                                                   StringUtil::fromNumber(qmvRevision()),
                                                   StringUtil::fromNumber(quint32(licenseClasses()))}
                                           .join(u'.'));
    }
    if (hasBrindleCheck()) {
        settings.setLocalNVQMVIdentifier(QStringList{accountKey(), u"NV"_s, StringUtil::fromNumber(nvqmv()),
                                                     StringUtil::fromNumber(nvqmvRevision()),
                                                     StringUtil::fromNumber(quint32(nvLicenseClasses()))}
                                             .join(u'.'));
    }

    const pugi::xml_node practiceTime = element.child("PracticeTimeSummary");
    if (practiceTime && !practiceTime.next_sibling("PracticeTimeSummary")) {
        m_practiceTime.loadFromXML(practiceTime);
        emit loaded();
    }
    enqueueDelayedChangeEvent();
}

void Student::loadStringTables()
{
    StringTableContainer &texts = SessionData::stringTable();
    QStringList keys = languageKeys();
    // This edition offers its languages to everybody; only the questions come in those of the account.
    if (SessionData::edition().multilingual) {
        keys += texts.allLanguageKeys();
        keys.removeDuplicates();
    }
    texts.loadLanguages(keys);
    setLoadStringTable(false);
}

void Student::cleanup()
{
    m_element = {};
    m_practiceTime.cleanup();
    resetForecast();
    setLoadStringTable(true);
}

void Student::registerEventListener()
{
    const auto follow = [this](const DelayedActionCollector &container) {
        connect(&container, &DelayedActionCollector::change, this, [this] {
            resetForecast();
            if (isLoaded())
                enqueueDelayedCalculation();
        });
    };
    for (const int productId : {Enum::PRODUCT_TARNWICK, Enum::PRODUCT_BGQ, Enum::PRODUCT_BKF})
        follow(SessionData::getFlashCardByProductId(productId));
    follow(SessionData::guidedLearnPath());
    follow(SessionData::examSimulationStatistic());
    follow(SessionData::settings());
}

void Student::applyPracticeData(const PracticeData &run)
{
    resetForecast();
    m_practiceTime.applyPracticeData(run);
    enqueueDelayedChangeEvent();
}

bool Student::isLoaded() const
{
    const auto hasState = [](int productId) {
        return SessionData::getFlashCardByProductId(productId).isLoaded();
    };
    return isDataLoaded() &&
           (!hasTarnwick() || hasState(Enum::PRODUCT_TARNWICK) ||
            SessionData::examSimulationStatistic().isLoaded()) &&
           (!hasBrindleCheckBGQ() || hasState(Enum::PRODUCT_BGQ)) &&
           (!hasBrindleCheckBKF() || hasState(Enum::PRODUCT_BKF)) && SessionData::settings().isLoaded();
}

void Student::calculate()
{
    // The student may have logged off since.
    if (!isLoaded())
        return;
    if (statusGreen())
        SessionData::settings().setEvalShowTopic2(true);
    if (SessionData::settings().evalShowTopic2)
        openThirdEvaluation();
    IStatusManager::instance().notification().processNotification();
    IStatusManager::instance().pushNotification().processCurrentNotification();
}

/// It opens a while after the second one, and the device reminds of it.
void Student::openThirdEvaluation()
{
    SettingContainer &settings = SessionData::settings();
    const QDateTime now = DateUtil::now();
    const bool hasDate = settings.evalTopic3UnlockDate().isValid();
    if (!hasDate)
        settings.setEvalTopic3UnlockDate(now.addSecs(qint64(settings.evalTopic3ReminderDelayInMinutes * 60)));
    else if (settings.evalTopic3UnlockDate() <= now)
        return settings.setEvalShowTopic3(true);

    INotificationManager &notification = IStatusManager::instance().notification();
    if (settings.evalEnabled())
        notification.checkEvalTopic3Reminder(Enum::NOTIFICATION_EvalTopic3Reminder,
                                             settings.evalTopic3UnlockDate());
    else
        notification.cancelingLocalNotification(Enum::NOTIFICATION_EvalTopic3Reminder);
}

double Student::correctPercentage(const char *status) const
{
    const pugi::xml_node counts = m_element.node.child(status);
    return percentOf(Xml::number(counts, "CorrectCount", 0), Xml::number(counts, "TotalCount", 0));
}

double Student::praxisPercentage() const
{
    const ApplicationFeatureContainer &features = SessionData::applicationFeatures();
    double sum = 0;
    int count = 0;
    const auto add = [&](bool isOn, double percentage) {
        if (isOn) {
            // Of nothing, nothing is done.
            sum += std::isnan(percentage) ? 0 : percentage;
            ++count;
        }
    };
    add(features.interactivePracticalModules, practicalModuleCorrectPercentage());
    add(features.interactivePerceptionQuestions, perceptionQuestionCorrectPercentage());
    add(features.interactivePracticalPackages(), practicalPackageCorrectPercentage());
    return count > 0 ? std::floor(sum / count) : 0;
}

double Student::hopscotPraxisPercentage() const
{
    return SessionData::settings().hopscotTotalProgress();
}

double Student::calculateTotalStatus(double flashCardStatus, double examStatus)
{
    const double share = SessionData::settings().studentFlashCardStatusPercent;
    return std::floor((flashCardStatus * share + examStatus * (100 - share)) / 100);
}

double Student::totalStatus() const
{
    return calculateTotalStatus(mainFlashCards().status(), SessionData::examSimulationStatistic().status());
}

bool Student::statusGreen() const
{
    return totalStatus() >= SessionData::settings().studentStatusGreen &&
           SessionData::examSimulationStatistic().hasLast10ExamsPassed();
}

bool Student::statusYellow() const
{
    return totalStatus() > SessionData::settings().studentStatusYellow;
}

bool Student::showForecast() const
{
    const GuidedLearnPath &path = SessionData::guidedLearnPath();
    const SettingContainer &settings = SessionData::settings();
    if (path.completed()) {
        return !statusGreen() &&
               SessionData::examSimulationStatistic().countExam() >= settings.studentForecastMinExamCount &&
               countExamToStatusGreen() <= settings.studentForecastMaxExamToStatusGreenCount;
    }
    const double minimum = settings.studentForecastFinalStepMinAnsweredCount;
    const LearnPathStep *step = path.currentStep();
    return mainFlashCards().answeredCount() >= minimum && step &&
           (step->stepIndex() > 0 || step->stepAnsweredCount() > minimum);
}

void Student::resetForecast()
{
    m_countExamToStatusGreen.reset();
    m_remainingDays.reset();
}

double Student::countExamToStatusGreen() const
{
    if (!m_countExamToStatusGreen) {
        const SettingContainer &settings = SessionData::settings();
        const ExamSimulationStatistic &exams = SessionData::examSimulationStatistic();
        m_countExamToStatusGreen = std::numeric_limits<double>::max();
        for (int count = 1; count <= settings.studentForecastMaxExamToStatusGreenCount; ++count) {
            if (exams.hasLast10ExamsPassed(count) &&
                calculateTotalStatus(mainFlashCards().status(), exams.calculateStatus(count)) >=
                    settings.studentStatusGreen) {
                m_countExamToStatusGreen = count;
                break;
            }
        }
    }
    return *m_countExamToStatusGreen;
}

double Student::remainingDays(int niveau) const
{
    if (niveau < 0 || niveau >= NiveauCount)
        return qQNaN();
    if (!m_remainingDays) {
        m_remainingDays.emplace();
        for (int i = 0; i < NiveauCount; ++i)
            (*m_remainingDays)[size_t(i)] = std::floor(calculateRemainingDays(i) + 0.5);
    }
    return (*m_remainingDays)[size_t(niveau)];
}

/// As many days for each open question as each of the others has taken.
double Student::calculateRemainingDays(int niveau) const
{
    const GuidedLearnPath &path = SessionData::guidedLearnPath();
    const LearnPathStep *current = path.currentStep();
    if (!current || path.isNiveauCompleted(niveau))
        return qQNaN();

    const QuestionCacheContainer &catalogue = SessionData::getQuestionsByProductId(Enum::PRODUCT_TARNWICK);
    int open = 0;
    int done = 0;
    QSet<qint64> counted;
    const auto count = [&](qint64 questionId, bool isDone) {
        counted.insert(questionId);
        ++(isDone ? done : open);
    };
    for (const auto &step : path.steps()) {
        if (step->niveauIndex() != niveau || step->stepIndex() < current->stepIndex())
            continue;
        if (step.get() == current) {
            for (const auto &question : step->questionList())
                count(question->questionId(), question->isCorrect());
            continue;
        }
        for (const qint64 id : GuidedLearnPath::questionsOfStep(*step, GuidedLearnPath::Exclude::None))
            count(id, mainFlashCards().getQuestion(id)->isLastAnswerCorrect());
    }
    for (const auto &question : catalogue.questionList()) {
        if (question->weight() <= niveau && !counted.contains(question->questionId()))
            ++done;
    }
    const double days = double(open) / done * m_practiceTime.practiceDays();
    return days <= 365 ? days : qQNaN();
}

QString Student::getForecastRemainingDaysText(int niveau) const
{
    const double days = remainingDays(niveau);
    if (qIsNaN(days))
        return {};
    return days == 1 ? getText(u"Forecast.DaysRemaining.One"_s)
                     : getText(u"Forecast.DaysRemaining"_s, StringUtil::fromNumber(days));
}

QString Student::getForecastDateText(int niveau) const
{
    const double days = remainingDays(niveau);
    return qIsNaN(days)
               ? QString()
               : SessionData::stringTable().getShortDateString(DateUtil::now().addDays(qint64(days)));
}

#include "moc_Student.cpp"
