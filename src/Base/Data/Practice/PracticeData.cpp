/*
 * A practice run holds its questions, perhaps an exam and its place on the learn path, and moves
 * between memory and XML for the device or the service. Its time stamp identifies it: a new run
 * gets one from newTimestamp(), a stored one brings its own through fromXML(). Runs on the
 * session's material enter their stamps in one set shared by the session. setStored() resets the
 * change marks that changesToXML() goes by, so it belongs after the writing. What a practice type
 * means can depend on the product.
 */
#include "PracticeData.h"

#include "BGQExamSimulationResult.h"
#include "DateUtil.h"
#include "Edition.h"
#include "Enum.h"
#include "ExamSimulationCompilation.h"
#include "ExamSimulationResult.h"
#include "FlashCard.h"
#include "GuidedLearnPath.h"
#include "SessionData.h"
#include "Student.h"
#include "Xml.h"

#include <algorithm>
#include <numeric>
#include <set>

using namespace Qt::StringLiterals;

namespace {

/// Time stamps of all runs that this session knows. The device and the service tell runs apart by them.
std::set<qint64> &knownTimestamps()
{
    // The set is ordered, so newTimestamp() finds the latest stamp at its end.
    static std::set<qint64> timestamps;
    return timestamps;
}

/// Later than all others, though the clock may be set back or stand still between two runs.
qint64 newTimestamp()
{
    const std::set<qint64> &known = knownTimestamps();
    const QDateTime now = DateUtil::now();
    // The clock's time is only a first proposal. If the latest known run is at 5000 and the clock
    // says 4000, the result is 5001.
    qint64 timestamp = now.toMSecsSinceEpoch();
    const Student &student = SessionData::student();
    // Of the runs that the service has confirmed the day is known, and before the first log-in there was
    // none.
    const QDate lastDay = std::max(student.practiceTime().lastDay(),
                                   DateUtil::parseDate_DD_MM_YYYY_HH_MM(student.startOfTraining()).date());
    qint64 last = known.empty() ? 0 : *known.rbegin();
    // The time of day tells the run from those that the next start or another device dates in the same way.
    if (lastDay > now.date())
        last = std::max(last, DateUtil::localTime(lastDay, now.time()).toMSecsSinceEpoch());
    // A clock that the service has confirmed knows better than one that once ran days ahead.
    if (last >= timestamp && (!DateUtil::isConfirmed() || last - timestamp < DateUtil::TIME_TYPE_Days))
        return last + 1;
    // If the clock is ahead of all runs, its time is free at once. The loop matters when a
    // confirmed clock lies far behind the latest run, since an older run may then hold the same
    // millisecond.
    while (known.contains(timestamp))
        ++timestamp;
    return timestamp;
}

/// The last millisecond of the year 9999: no date behind it can be written.
constexpr qint64 LastTimestamp = 253'402'300'799'999;

} // namespace

// The stamp is drawn and registered by the constructor that this one delegates to, so the next new
// run already sees it. Only a run on the learn path goes on to note its place.
PracticeData::PracticeData(int productId, int practiceType)
    : PracticeData(productId, practiceType, newTimestamp(), QuestionMaterial::ofSession())
{
    if (practiceType != Enum::PRACTICE_GuidedLearnPath)
        return;
    GuidedLearnPath &path = SessionData::guidedLearnPath();
    const GuidedLearnPath::Place place = path.runPlace();
    // A negative id means no step and is not taken over; isIncompatible() treats an id that is NaN
    // as -1.
    if (place.stepId > -1)
        m_learnPathStepId = place.stepId;
    m_learnPathStepIndex = place.stepIndex;
    m_newQuestionList = path.takeNewQuestionList();
}

PracticeData::PracticeData(int productId, int practiceType, qint64 timestamp,
                           const QuestionMaterial &material)
    : m_material(material), m_productId(productId), m_practiceType(practiceType), m_timestamp(timestamp)
{
    // Compared by address: only runs on the session's own material reserve their stamp. A run read
    // with other material does not push later stamps forward.
    if (&material == &QuestionMaterial::ofSession())
        knownTimestamps().insert(timestamp);
}

void PracticeData::forgetTimestamps()
{
    // After this, new stamps depend on the clock and the student's last known day alone, until
    // runs are read again.
    knownTimestamps().clear();
}

std::shared_ptr<PracticeData> PracticeData::fromXML(const pugi::xml_node &element,
                                                    const QuestionMaterial &material)
{
    // A run stored without a product belongs to the product of the current edition.
    const int productId =
        element.attribute("ProductId") ? Xml::integer(element, "ProductId") : SessionData::edition().product;
    // The stamp is forced into the range that can be written as a date; a negative one becomes 0.
    // Clamping comes before construction, because the constructor may register the stamp.
    const std::shared_ptr<PracticeData> data(
        new PracticeData(productId, Xml::integer(element, "PracticeType"),
                         std::clamp<qint64>(Xml::id(element, "Timestamp"), 0, LastTimestamp), material));
    data->m_practiceId = Xml::number(element, "PracticeId");
    // Flags count by presence, whatever their value, which matches attributesToXML(): it writes
    // them only when they are set.
    data->m_completed = !element.attribute("Completed").empty();
    data->m_isAborted = !element.attribute("IsAborted").empty();
    data->m_isDetached = !element.attribute("IsDetached").empty();
    // An earlier version has noted by itself that a finished exam was sent.
    data->m_isShared = element.attribute("IsShared") && !element.attribute("IsSent");
    data->m_learnPathStepId = Xml::number(element, "LearnPathStepId");
    data->m_learnPathStepIndex = Xml::number(element, "LearnPathStepIndex");
    data->m_newQuestionList = !element.attribute("NewQuestionList").empty();
    for (const pugi::xml_node child : Xml::Elements(element)) {
        const std::string_view name = child.name();
        // Two elements with the same question id are read into the same question, not into two.
        if (name == "Question")
            data->provideQuestion(Xml::id(child, "QuestionId")).readXML(child);
        else if (name == "Exam" || name == "BGQExamSimulation")
            data->m_exam = std::make_shared<ExamSimulationCompilation>(productId, child);
    }
    return data;
}

pugi::xml_node PracticeData::attributesToXML(pugi::xml_node parent, bool forService) const
{
    pugi::xml_node element = parent.append_child("Questions");
    Xml::setNumber(element, "ProductId", m_productId);
    // A double holds whole numbers exactly up to about 9 * 10^15, and the latest stamp allowed is
    // about 2.5 * 10^14, so no millisecond is lost.
    Xml::setNumber(element, "Timestamp", double(m_timestamp));
    Xml::setNumber(element, "PracticeType", m_practiceType);
    Xml::setNumber(element, "PracticeId", m_practiceId);
    if (m_exam)
        Xml::setAttribute(element, "ExamSimulationId", m_exam->examSimulationId());
    // A flag that is not set leaves no attribute, since fromXML() would take even "false" for set.
    const auto setFlag = [&element](const char *attribute, bool flag) {
        if (flag)
            Xml::setAttribute(element, attribute, u"true"_s);
    };
    setFlag("Completed", m_completed);
    setFlag("IsAborted", m_isAborted);
    // Detached and shared are states of this device; the service is not told of them.
    setFlag("IsDetached", m_isDetached && !forService);
    setFlag("IsShared", m_isShared && !forService);
    Xml::setNumber(element, "LearnPathStepId", m_learnPathStepId);
    Xml::setNumber(element, "LearnPathStepIndex", m_learnPathStepIndex);
    setFlag("NewQuestionList", m_newQuestionList);
    if (m_practiceType != Enum::PRACTICE_Review)
        Xml::setNumber(element, "TimeUsed", double(totalTimeUsed()));
    return element;
}

bool PracticeData::isWritten(const PracticeDataQuestion &question) const
{
    // A question that was merely opened is left out, except on the learn path, where it is written
    // even without variants or time.
    return !question.variantList().empty() || question.timeUsed() > 0 ||
           m_practiceType == Enum::PRACTICE_GuidedLearnPath;
}

pugi::xml_node PracticeData::toXML(pugi::xml_node parent, bool forService) const
{
    pugi::xml_node element = attributesToXML(parent, forService);
    if (m_exam) {
        pugi::xml_node exam = m_exam->toXML(element, forService);
        Xml::setNumber(exam, "Completed", m_completed);
        if (forService) {
            // The service gets the start also as a readable date in local time, derived from the
            // same stamp.
            const QDateTime date = QDateTime::fromMSecsSinceEpoch(m_timestamp);
            Xml::setAttribute(exam, "Date", date.toString(u"dd.MM.yyyy HH:mm:ss"_s));
            if (m_practiceType == Enum::PRACTICE_MockExam)
                Xml::setNumber(exam, "Flags", 1);
        }
    }
    for (const PracticeDataQuestion &question : m_questionList) {
        if (isWritten(question))
            question.toXML(element);
    }
    return element;
}

// Gives the attributes in full but only the questions changed since setStored(true), and no exam.
// With no changes the element still appears, without questions. It uses the form for the device,
// including the flags kept from the service.
pugi::xml_node PracticeData::changesToXML(pugi::xml_node parent) const
{
    pugi::xml_node element = attributesToXML(parent, false);
    for (const PracticeDataQuestion &question : m_questionList) {
        if (question.isChanged() && isWritten(question))
            question.toXML(element);
    }
    return element;
}

void PracticeData::setStored(bool stored)
{
    m_isStored = stored;
    // Taking the stored state back does not mark the questions as changed.
    if (stored) {
        for (PracticeDataQuestion &question : m_questionList)
            question.setChanged(false);
    }
}

void PracticeData::setExam(std::shared_ptr<ExamSimulationCompilation> exam)
{
    m_exam = std::move(exam);
    // What was written before lacks this exam, so the run counts as not stored.
    m_isStored = false;
}

// A request to share is dropped when there is no exam yet, so setExam() has to come before it.
void PracticeData::setShared(bool shared)
{
    // Nobody can go on elsewhere with an exam of the professional drivers, or of a guest.
    m_isShared = shared && m_exam && !isProfessional() && !SessionData::edition().isExamTerminal;
}

bool PracticeData::lacksAnswersOf(const PracticeData &other) const
{
    // If the other run has answered questions 7 and 9 and this one has decided only 7, the result
    // is true. Questions that the other left unanswered do not matter.
    return std::ranges::any_of(other.questionList(), [this](const PracticeDataQuestion &question) {
        return question.isAnswered() && !hasDecided(question.questionId());
    });
}

bool PracticeData::hasDecided(qint64 questionId) const
{
    const PracticeDataQuestion *question = getQuestion(questionId);
    // One decided variant is enough. A variant fails only if it is marked or unmarked, yet neither
    // answered nor left with a sort order. A question unknown to this run is undecided.
    return question && std::ranges::any_of(question->variantList(), [](const PracticeDataVariant &variant) {
               // What was ticked and cleared again has left the order in which the options stood.
               return !(variant.isMarked() || variant.isUnmarked()) || variant.isAnswered() ||
                      !variant.singleChoiceSortArray().isEmpty() ||
                      !variant.multipleChoiceSortArray().isEmpty();
           });
}

bool PracticeData::noteSending()
{
    const bool wasShared = m_isShared;
    // Only an unfinished run can stay shared. The result tells whether the flag changed: the first
    // sending of an open exam that may be shared gives true, a second one false.
    setShared(!m_completed);
    return m_isShared != wasShared;
}

bool PracticeData::isProfessional(int productId)
{
    return productId == Enum::PRODUCT_BGQ || productId == Enum::PRODUCT_BKF;
}

bool PracticeData::isExam(int productId, int practiceType)
{
    switch (practiceType) {
    case Enum::PRACTICE_ExamSimulation:
    case Enum::PRACTICE_ForcedExamSimulation:
    case Enum::PRACTICE_MockExam:
        return true;
    case Enum::PRACTICE_bGQ_ExamSimulationReview: // the variant trainer of the main product
        // startReview() gives a run this type, and it has to remain an exam afterwards.
        return isProfessional(productId);
    default:
        return false;
    }
}

PracticeData::Place PracticeData::place() const
{
    // The two families share some of the numbers.
    if (isProfessional()) {
        switch (m_practiceType) {
        case Enum::PRACTICE_Topic:
        case Enum::PRACTICE_BKF_Topic:
            return Place::Topics;
        case Enum::PRACTICE_ExamSimulation:
        case Enum::PRACTICE_bGQ_ExamSimulationReview:
            return Place::Exams;
        default:
            return Place::None;
        }
    }
    switch (m_practiceType) {
    case Enum::PRACTICE_GuidedLearnPath:
        return Place::LearnPath;
    case Enum::PRACTICE_Topic:
        return Place::Topics;
    case Enum::PRACTICE_Questionnaire:
        return Place::Questionnaires;
    case Enum::PRACTICE_ByKnowledge:
        return Place::Knowledge;
    default:
        // Exam types are left to isExam(), so that both methods agree on what an exam is.
        return isExam() ? Place::Exams : Place::None;
    }
}

PracticeDataQuestion &PracticeData::provideQuestion(qint64 questionId)
{
    // The reference points into the map, where a new id starts as null, so filling it below also
    // fills the map. The map keeps pointers to the elements of the question list, which therefore
    // must not move when the list grows.
    PracticeDataQuestion *&question = m_questionMap[questionId];
    if (!question)
        question = &m_questionList.emplace_back(m_productId, questionId, m_material);
    return *question;
}

void PracticeData::dropOldMarks(const FlashCard &flashCards)
{
    for (PracticeDataQuestion &question : m_questionList) {
        const qint64 id = question.questionId();
        // A mark goes only when the flash cards know the question and disagree. Without a card
        // there is nothing to compare, and the mark stays. Unmarked questions are never changed
        // here.
        if (question.mark() && flashCards.hasQuestion(id) && flashCards.isDifficult(id) != question.mark())
            question.clearMark();
    }
}

bool PracticeData::isEmpty() const
{
    // A run on the learn path records a place even without questions, so it never counts as empty.
    return m_questionList.empty() && m_practiceType != Enum::PRACTICE_GuidedLearnPath;
}

bool PracticeData::isTrial() const
{
    return m_exam && m_exam->examSimulationId() == ExamSimulationCompilation::TestExamId;
}

int PracticeData::getAnsweredQuestionCount(bool useExamCount) const
{
    // This is the size of the exam, however many of its questions have been answered.
    if (useExamCount && m_exam)
        return m_exam->questionCount();
    return int(std::ranges::count_if(m_questionList, &PracticeDataQuestion::isAnswered));
}

qint64 PracticeData::totalTimeUsed() const
{
    return std::accumulate(
        m_questionList.begin(), m_questionList.end(), qint64(0),
        [](qint64 sum, const PracticeDataQuestion &question) { return sum + question.timeUsed(); });
}

bool PracticeData::isIncompatible(int practiceType) const
{
    if (practiceType != m_practiceType)
        return true;
    // Other types fit as soon as the type is the same; a run on the learn path must also be at the
    // path's present step and index.
    if (practiceType != Enum::PRACTICE_GuidedLearnPath)
        return false;
    const GuidedLearnPath::Place place = SessionData::guidedLearnPath().runPlace();
    // NaN differs from every number, itself included, so a run without a step would never fit. As
    // -1 it equals a place that has no step.
    const double stepId = qIsNaN(m_learnPathStepId) ? -1 : m_learnPathStepId;
    return stepId != place.stepId || m_learnPathStepIndex != place.stepIndex;
}

std::unique_ptr<IExamSimulationResult> PracticeData::buildExamResult() const
{
    if (!m_exam)
        return nullptr;
    if (m_productId == Enum::PRODUCT_BGQ) {
        const auto result = BGQExamSimulationResult::fromPracticeData(*this);
        // The result can be missing even though there is an exam, so callers have to expect null
        // here too.
        return result ? std::make_unique<BGQExamSimulationResult>(*result) : nullptr;
    }
    return std::make_unique<ExamSimulationResult>(ExamSimulationResult::fromPracticeData(*this));
}

void PracticeData::startReview()
{
    if (m_exam)
        m_exam->startReviewHelper();
    // From here on the run is written with the new type, while isExam() and place() still treat it
    // as an exam. Other products keep their type.
    if (m_productId == Enum::PRODUCT_BGQ)
        m_practiceType = Enum::PRACTICE_bGQ_ExamSimulationReview;
}
