#pragma once

#include "FlashCardQuestion.h"
#include "LearnPathStep.h"
#include "PracticeData.h"
#include "ServiceCatalogue.h"

#include <QDate>
#include <QMap>

#include <optional>

/// The runs of an account by their time: what was answered last counts, on whatever device, however late it
/// arrives.
using ServiceRuns = std::map<qint64, pugi::xml_document>;

struct ExamClassResult;

/// The learning state that follows from all that a student has practised, written as the app reads it. What
/// an answer, a run or an exam counts is decided by the app's own rules.
///
/// It lives no longer than the runs that it was made from.
class AccountState
{
public:
    AccountState(const ServiceCatalogue &catalogue, const ServiceRuns &runs);

    /// The cards of one product.
    void writeFlashCards(pugi::xml_node list, const QList<qint64> &questionIds,
                         int productId = Enum::PRODUCT_TARNWICK) const;
    /// Adds the stored answers to the questions of a product's topic tree, or of its questionnaires.
    void writeTopicAnswers(pugi::xml_node topic, int productId = Enum::PRODUCT_TARNWICK,
                           PracticeData::Place place = PracticeData::Place::Topics) const;
    /// A course is completed once the student has answered all questions of its topic.
    void writeCourses(pugi::xml_node list) const;
    void writeKnowledge(pugi::xml_node status) const;
    void writeLearnPath(pugi::xml_node path) const;
    /// The step of the learning path that the student has reached.
    int stepIndex() const { return m_stepIndex.value_or(0); }
    void writeExamResults(pugi::xml_node statistic, const QList<int> &practiceKinds) const;
    /// The exams of professional drivers; the instructor's ratings hold the exams by id.
    void writeDriverExamResults(pugi::xml_node statistic, const pugi::xml_node &ratings) const;
    void writePracticeTime(pugi::xml_node summary) const;
    /// The id of the exam of this kind that the student began last; null when it is finished.
    QString openExamId(int practiceKind) const;
    /// The run of an exam with its questions by class, as the app reads it to go on or to look back.
    void writeExamRun(pugi::xml_node parent, const QString &examId) const;
    void writeDriverExamRun(pugi::xml_node parent, const QString &examId,
                            const pugi::xml_node &ratings) const;

private:
    using Run = std::shared_ptr<PracticeData>;

    void apply(const PracticeData &run);
    void applyToLearnPath(const PracticeData &run);
    /// The answer that was given last to a question where the runs fit.
    template <typename Fits>
    void writeLastAnswer(pugi::xml_node status, Fits fits) const;
    void writeExam(pugi::xml_node exam, const pugi::xml_node &sent) const;
    void writeRun(pugi::xml_node parent, const pugi::xml_node &sent) const;
    void writeDriverRun(pugi::xml_node parent, const pugi::xml_node &sent,
                        const pugi::xml_node &ratings) const;
    pugi::xml_node findExamRun(const QString &examId) const;

    const ServiceCatalogue &m_catalogue;
    const ServiceRuns &m_runs;
    /// By product and question.
    std::map<std::pair<int, qint64>, FlashCardQuestion> m_cards;
    /// The runs that answered a question, in their order.
    QHash<qint64, QList<Run>> m_answers;
    QMap<QDate, qint64> m_practiceTime;
    /// None before the first run.
    std::optional<int> m_stepIndex;
    std::vector<LearnPathStep> m_steps;
};
