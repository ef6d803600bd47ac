#pragma once

#include "IQuestionContainer.h"
#include "PracticeDataContainer.h"

/// The running practice: the questions to work through, the one that is shown, and the record that follows
/// each step on the device.
class PracticeQuestionContainer : public IQuestionContainer
{
    Q_OBJECT

public:
    using Question = std::shared_ptr<IQuestion>;
    using IQuestionContainer::IQuestionContainer;

    virtual void cleanup();
    void initialize(double practiceType, double practiceId) override;

    /// Starts with these questions. With `switchTo` the practice takes the place of the screen shown; with
    /// `listOnly` the questions are only offered for choosing.
    void startPractice(const QList<int> &questionIds, bool switchTo, const QString &state = {},
                       bool listOnly = false);
    void gotoPractice() override;
    /// The first question was shown.
    bool started() const { return m_startTimestamp != 0; }

    double practiceType() const override { return m_practiceType; }
    double practiceId() const override { return m_practiceId; }
    bool isExamSimulationMode() const override { return false; }
    /// Null outside of exams.
    virtual QString examSimulationId() const { return {}; }
    bool isPresentationSystemMode() const override;
    bool guidedLearnPathMode() const override;
    double reviewMode() const override;
    /// One of the REVIEW_ values; shows the first question of the review.
    void setReviewMode(double mode);

    QList<Question> questionList() const override { return m_questionList; }
    QList<Question> currentQuestionList() const override { return m_questionList; }
    Question currentQuestion() const override { return m_currentQuestion; }
    void setCurrentQuestion(const Question &question) override;
    int indexOf(const IQuestion *question) const override;
    int currentIndex() const override;
    void setCurrentIndex(int index) override;
    void move(bool forward) override;
    bool lastQuestionSeen() const override { return m_lastQuestionSeen; }
    void setLastQuestionSeen(bool seen) override { m_lastQuestionSeen = seen; }

    void prepareQuestion(IQuestion *question) override;
    void nextVariant() override;
    void previousVariant() override;
    void setVariant(IQuestionVariant *variant) override;
    void saveCurrentAnswer() override;
    void updateStatusContainer(bool interim) override;
    void autoAnswer(bool correct, int count) override;
    void mark() override;

    bool allAnswered() const override { return countUnanswered() == 0; }
    bool allReviewed() const override;
    int count() const override { return int(m_questionList.size()); }
    int countAnswered() const override;
    int countUnanswered() const override;
    int countCorrectAnswered() const override;
    int countWrongAnswered() const override;
    int countMarked() const override;
    /// Answers that are not part of a finished record yet.
    int countUnsaved() const;
    double sumErrorPoints() const override;

protected:
    /// Whole seconds since the first question was shown.
    int containerTimeUsed() const;

private:
    double m_practiceType = std::numeric_limits<double>::quiet_NaN();
    double m_practiceId = std::numeric_limits<double>::quiet_NaN();
    double m_reviewMode = std::numeric_limits<double>::quiet_NaN();
    Question m_currentQuestion;
    qint64 m_startTimestamp = 0;
    qint64 m_lastSaveTimestamp = 0;
    bool m_switchToPractice = false;
    QString m_practiceState;
    bool m_lastQuestionSeen = false;
    QList<Question> m_questionList;
};
