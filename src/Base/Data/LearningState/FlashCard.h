#pragma once

#include <QHash>

#include <memory>
#include <optional>

#include "AnswerCounts.h"
#include "DelayedActionCollector.h"
#include "Enum.h"

class PracticeData;
class Topic;

/// The learning state of all questions of one product: what is learned, and what is to be practised next.
class FlashCard : public DelayedActionCollector
{
    Q_OBJECT

public:
    explicit FlashCard(int productId, QObject *parent = nullptr);

    void loadFromXML(const pugi::xml_node &element);
    void cleanup();
    bool isLoaded() const;

    /// Folds a finished run in. Calling it again counts the run's answers again.
    void applyPracticeData(const PracticeData &data);

    /// In the order of the service.
    const QList<FlashCardQuestion> &questions() const { return m_questions; }
    std::optional<FlashCardQuestion> getQuestion(qint64 questionId) const;
    /// The service keeps a learning state of the question.
    bool hasQuestion(qint64 questionId) const { return m_questionMap.contains(questionId); }
    /// Marked by the student. Here alone the mark is kept; runs only carry it to the service.
    bool isDifficult(qint64 questionId) const;
    void setDifficult(qint64 questionId, bool difficult);
    /// Takes over the marks of a run that does not count yet.
    void applyMarks(const PracticeData &data);
    /// The question is in the catalogue and of that Enum::QUESTIONTYPE_.
    bool checkQuestionType(const FlashCardQuestion &question, int type) const;
    /// What the current screen practises.
    bool doesQuestionMeetAllFilters(const FlashCardQuestion &question) const;

    // Question ids in random order.
    /// A negative box means all of them.
    QList<qint64> getQuestionList(double box) const;
    QList<qint64> getDifficultQuestionList() const;
    QList<qint64> getChangedQuestionList() const;
    QList<qint64> getAnimationTrainerQuestionList() const;
    static QList<qint64> buildRandomQuestionList(QList<qint64> questionIds);

    /// The learned share of all questions in percent, not rounded.
    double status() const { return m_counts.status; }
    int difficultCount() const { return m_counts.difficult; }
    int correctCount() const { return m_counts.all.correct; }
    /// Answered correctly as often in a row as the settings ask for.
    int multiCorrectCount() const { return m_counts.multiCorrect; }
    int wrongCount() const { return m_counts.all.wrong; }
    int openAnsweredCount() const { return m_counts.all.open; }
    int unansweredCount() const { return m_counts.all.unanswered; }
    int answeredCount() const { return correctCount() + wrongCount() + openAnsweredCount(); }
    int unfilteredCount() const { return int(m_questions.size()); }

    int variantCount() const { return m_kinds.variants; }
    int animationCount() const { return m_kinds.animations; }
    int animationVariantCount() const { return m_kinds.animationVariants; }
    int numericCount() const { return m_kinds.numeric; }
    int roadSignCount() const { return m_kinds.roadSigns; }
    int imageCount() const { return m_kinds.images; }
    int changedQuestionCount() const { return m_kinds.changed; }

    // The boxes hold what the current screen practises. A share of nothing is NaN.
    int filteredCount() const { return box0Count() + box1Count(); }
    int box0Count() const { return m_counts.box0; }
    double box0Percentage() const { return 100 - box1Percentage(); }
    int box1Count() const { return m_counts.box1; }
    double box1Percentage() const { return percentOf(box1Count(), filteredCount()); }

    // What the topic filter lets through
    int dashboardTotalCount() const { return m_counts.dashboard.total(); }
    int dashboardCorrectCount() const { return m_counts.dashboard.correct; }
    double dashboardCorrectPercentage() const
    {
        return m_counts.dashboard.percentage(&AnswerCounts::correct);
    }
    int dashboardWrongCount() const { return m_counts.dashboard.wrong; }
    double dashboardWrongPercentage() const { return m_counts.dashboard.percentage(&AnswerCounts::wrong); }
    int dashboardOpenAnsweredCount() const { return m_counts.dashboard.open; }
    double dashboardOpenAnsweredPercentage() const
    {
        return m_counts.dashboard.percentage(&AnswerCounts::open);
    }
    int dashboardUnansweredCount() const { return m_counts.dashboard.unanswered; }
    double dashboardUnansweredPercentage() const
    {
        return m_counts.dashboard.percentage(&AnswerCounts::unanswered);
    }

    /// Null lets every question through.
    std::shared_ptr<Topic> topicFilter() const { return m_topicFilter; }
    void setTopicFilter(std::shared_ptr<Topic> topic);
    /// An Enum::VARIANTFILTER_ value.
    QString variantFilter() const { return m_variantFilter; }
    void setVariantFilter(const QString &filter);

signals:
    /// A new list replaced all records, runs folded in before included.
    void loaded();

protected:
    void calculate() override;

private:
    struct Kinds
    {
        int variants = 0;
        int animations = 0;
        int animationVariants = 0;
        int numeric = 0;
        int roadSigns = 0;
        int images = 0;
        int changed = 0;
    };
    struct Counts
    {
        double status = 0;
        int difficult = 0;
        int multiCorrect = 0;
        int box0 = 0;
        int box1 = 0;
        AnswerCounts all;
        AnswerCounts dashboard;
    };

    bool passesTopicFilter(const FlashCardQuestion &card) const;
    template <typename Accepts>
    QList<qint64> randomQuestions(Accepts accepts) const;

    int m_productId;
    bool m_loaded = false;
    QList<FlashCardQuestion> m_questions;
    /// Places in the list.
    QHash<qint64, qsizetype> m_questionMap;
    Kinds m_kinds;
    Counts m_counts;
    std::shared_ptr<Topic> m_topicFilter;
    QString m_variantFilter = Enum::VARIANTFILTER_All;
};
