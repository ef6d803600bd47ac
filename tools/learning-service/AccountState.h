#pragma once

#include "ServiceCatalogue.h"

#include <QDate>
#include <QMap>

/// The runs of an account by the time in milliseconds at which each began, which is their identity.
using ServiceRuns = std::map<qint64, pugi::xml_document>;

/// The learning state that follows from all that a student has practised, written as the app reads it.
/// It lives no longer than the runs that it was made from.
class AccountState
{
public:
    AccountState(const ServiceCatalogue &catalogue, const ServiceRuns &runs);

    void writeFlashCards(pugi::xml_node list, const QList<qint64> &questionIds) const;
    /// Adds the stored answers to the questions of a topic tree.
    void writeTopicAnswers(pugi::xml_node topic, QList<qint64> path = {}) const;
    /// A course is completed once the student has answered all questions of its topic.
    void writeCourses(pugi::xml_node list) const;
    void writeKnowledge(pugi::xml_node status) const;
    void writeLearnPath(pugi::xml_node path) const;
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
    struct Card
    {
        bool learned = false;
        bool answered = false;
        bool lastCorrect = false;
        bool difficult = false;
        int usage = 0;
        int correct = 0;
        int wrong = 0;
        int continuousCorrect = 0;
    };

    /// The answer given last in one run to a question, and where the student practised it.
    struct Answer
    {
        int practiceKind = 0;
        int practiceId = 0;
        pugi::xml_node variant;
    };

    void apply(const pugi::xml_node &run);
    void applyToCards(const pugi::xml_node &run, int practiceKind);
    void applyToLearnPath(const pugi::xml_node &run);
    bool isAnswered(qint64 questionId, const pugi::xml_node &variant) const;
    bool isCorrect(qint64 questionId, const pugi::xml_node &variant) const;
    pugi::xml_node lastAnswer(const pugi::xml_node &question) const;
    void writeAnswer(pugi::xml_node status, qint64 questionId, const pugi::xml_node &variant) const;
    pugi::xml_node modelOf(const pugi::xml_node &exam) const;
    void writeExam(pugi::xml_node exam, const pugi::xml_node &sent) const;
    pugi::xml_node findExamRun(const QString &examId) const;
    double choicePoints(qint64 questionId, const pugi::xml_node &answer) const;
    void writeDriverExamResult(pugi::xml_node entry, const pugi::xml_node &run,
                               const pugi::xml_node &ratings) const;

    const ServiceCatalogue &m_catalogue;
    const ServiceRuns &m_runs;
    QHash<qint64, Card> m_cards;
    QHash<qint64, QList<Answer>> m_answers;
    QMap<QDate, double> m_practiceTime;
    int m_stepIndex = 0;
    /// The current question list of each step that was begun.
    std::map<int, pugi::xml_document> m_stepLists;
};
