#pragma once

#include <QHash>

#include <deque>
#include <limits>
#include <memory>

#include <pugixml.hpp>

#include "PracticeDataQuestion.h"

class ExamSimulationCompilation;
class FlashCard;
class IExamSimulationResult;

/// What one practice or exam produced: the unit that is kept on the device, sent to the service and folded
/// into the learning state.
class PracticeData
{
public:
    /// A new run. Its time stamp tells it from all other runs.
    PracticeData(int productId, int practiceType);
    PracticeData(const PracticeData &) = delete;
    PracticeData &operator=(const PracticeData &) = delete;

    /// Reads a "Questions" element, in its local form or as the service sends or gets it.
    static std::shared_ptr<PracticeData>
    fromXML(const pugi::xml_node &element, const QuestionMaterial &material = QuestionMaterial::ofSession());

    /// The runs of another account tell nothing about the time.
    static void forgetTimestamps();

    /// Appends the "Questions" element, in the form for the service or for the device.
    pugi::xml_node toXML(pugi::xml_node parent, bool forService) const;

    /// Appends a "Questions" element with only the questions that the stored copy lacks or has otherwise.
    pugi::xml_node changesToXML(pugi::xml_node parent) const;
    /// There is a stored copy, to which changes can be added.
    bool isStored() const { return m_isStored; }
    /// The stored copy holds all that the record holds now.
    void setStored(bool stored);

    int productId() const { return m_productId; }
    /// A PRACTICE_ value, which means something only together with the product.
    int practiceType() const { return m_practiceType; }
    /// Milliseconds since 1970.
    qint64 timestamp() const { return m_timestamp; }

    /// One of the two products for professional drivers.
    bool isProfessional() const { return isProfessional(m_productId); }
    static bool isProfessional(int productId);
    /// An exam, whose record stays with the run until the next exam begins.
    bool isExam() const { return isExam(m_productId, m_practiceType); }
    static bool isExam(int productId, int practiceType);

    /// Where the learning state shows the answers of a run, beside the flash cards.
    enum class Place { None, LearnPath, Topics, Questionnaires, Knowledge, Exams };
    Place place() const;
    /// An exam counts when it is finished; until then only its marks do.
    bool counts() const { return !m_exam || m_completed; }

    /// The topic, questionnaire or knowledge status that is practised; NaN when there is none.
    double practiceId() const { return m_practiceId; }
    void setPracticeId(double id) { m_practiceId = id; }
    /// All parts of the exam are finished.
    bool completed() const { return m_completed; }
    void setCompleted(bool completed) { m_completed = completed; }
    /// Questions were left open.
    bool isAborted() const { return m_isAborted; }
    void setAborted(bool aborted) { m_isAborted = aborted; }
    /// The run only waits for the service, and the learning state does without it: the service has refused it
    /// and sent a newer state since, or it was somebody else's.
    bool isDetached() const { return m_isDetached; }
    void setDetached(bool detached) { m_isDetached = detached; }
    /// The service has known the exam before its end, so that another device may finish it as well.
    bool isShared() const { return m_isShared; }
    void setShared(bool shared);
    /// Another device has answered questions that are still open here.
    bool lacksAnswersOf(const PracticeData &other) const;
    /// The student has answered the question, or taken back his answer. To see or mark it decides nothing.
    bool hasDecided(qint64 questionId) const;
    /// Remembers that the exam goes to the service as it is now: once finished, it is the student's own even
    /// if the confirmation gets lost. False when that is no news.
    bool noteSending();
    /// The step of the guided learning path; NaN outside of it.
    double learnPathStepId() const { return m_learnPathStepId; }
    double learnPathStepIndex() const { return m_learnPathStepIndex; }
    /// The guided learning path drew new questions for this run.
    bool newQuestionList() const { return m_newQuestionList; }

    /// What the answers are judged by.
    const QuestionMaterial &material() const { return m_material; }

    std::shared_ptr<ExamSimulationCompilation> exam() const { return m_exam; }
    void setExam(std::shared_ptr<ExamSimulationCompilation> exam);

    /// In the order in which they were practised first.
    const std::deque<PracticeDataQuestion> &questionList() const { return m_questionList; }
    /// Null when the run has no record of the question.
    const PracticeDataQuestion *getQuestion(qint64 questionId) const
    {
        return m_questionMap.value(questionId);
    }
    PracticeDataQuestion *getQuestion(qint64 questionId) { return m_questionMap.value(questionId); }
    /// Creates a missing record.
    PracticeDataQuestion &provideQuestion(qint64 questionId);

    /// Forgets the marks that the student has changed since, as the learning state tells.
    void dropOldMarks(const FlashCard &flashCards);

    /// There is nothing to tell the service or the learning state. The step of a guided run is news by
    /// itself.
    bool isEmpty() const;
    /// The exam of the question search that leaves no trace.
    bool isTrial() const;

    /// With the flag an exam counts with all of its questions, answered or not.
    int getAnsweredQuestionCount(bool useExamCount) const;
    /// Seconds.
    qint64 totalTimeUsed() const;

    /// The run cannot go on with a practice of this kind, or with the present step of the guided learning
    /// path.
    bool isIncompatible(int practiceType) const;

    /// Null for a run without an exam, or with one that cannot be scored.
    std::unique_ptr<IExamSimulationResult> buildExamResult() const;
    /// Prepares the run for showing its exam again.
    void startReview();

private:
    PracticeData(int productId, int practiceType, qint64 timestamp, const QuestionMaterial &material);
    pugi::xml_node attributesToXML(pugi::xml_node parent, bool forService) const;
    bool isWritten(const PracticeDataQuestion &question) const;

    const QuestionMaterial &m_material;
    int m_productId;
    int m_practiceType;
    qint64 m_timestamp;
    double m_practiceId = std::numeric_limits<double>::quiet_NaN();
    bool m_completed = false;
    bool m_isAborted = false;
    bool m_isDetached = false;
    bool m_isShared = false;
    double m_learnPathStepId = std::numeric_limits<double>::quiet_NaN();
    double m_learnPathStepIndex = std::numeric_limits<double>::quiet_NaN();
    bool m_newQuestionList = false;
    std::shared_ptr<ExamSimulationCompilation> m_exam;
    bool m_isStored = false;
    /// Records never move, so that others may refer to them.
    std::deque<PracticeDataQuestion> m_questionList;
    QHash<qint64, PracticeDataQuestion *> m_questionMap;
};
