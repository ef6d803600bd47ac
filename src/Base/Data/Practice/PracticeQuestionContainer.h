#pragma once

#include <chrono>
#include <optional>

#include "Enum.h"
#include "IQuestionContainer.h"
#include "PracticeDataContainer.h"

struct PracticeOptions
{
    /// The practice takes the place of the screen shown.
    bool switchTo = false;
    /// The screen that shows the questions.
    QString state = Enum::STATE_Question;
    /// The questions are only offered for choosing.
    bool listOnly = false;
};

/// The running practice: the questions to work through, the one that is shown, and the record that follows
/// each step on the device.
class PracticeQuestionContainer : public IQuestionContainer
{
    Q_OBJECT

public:
    using Question = std::shared_ptr<IQuestion>;
    using Record = PracticeDataContainer::Record;

    explicit PracticeQuestionContainer(QObject *parent = nullptr);
    ~PracticeQuestionContainer() override;

    /// Forgets the run. Its record stays with the practice data.
    virtual void cleanup();
    void initialize(double practiceType,
                    double practiceId = std::numeric_limits<double>::quiet_NaN()) override;

    /// Starts with those of the questions that the catalogue holds.
    void startPractice(const QList<qint64> &questionIds, const PracticeOptions &options = {});
    void gotoPractice() override;
    /// The first question was shown.
    bool started() const { return m_startTime.has_value(); }
    /// Whole seconds since then.
    int containerTimeUsed() const;

    double practiceType() const override { return m_practiceType; }
    double practiceId() const override { return m_practiceId; }
    bool isExamSimulationMode() const override { return false; }
    /// Null outside of exams.
    virtual QString examSimulationId() const { return {}; }
    bool isPresentationSystemMode() const override;
    bool guidedLearnPathMode() const override;
    double reviewMode() const override;
    /// Shows the first question of the review. NaN ends it.
    void setReviewMode(double mode);

    QList<Question> questionList() const override { return m_questionList; }
    QList<Question> currentQuestionList() const override { return m_questionList; }
    Question currentQuestion() const override { return m_currentQuestion; }
    void setCurrentQuestion(const Question &question) override;
    int indexOf(const IQuestion *question) const override;
    int currentIndex() const override { return indexOf(m_currentQuestion.get()); }
    void setCurrentIndex(int index) override;
    void move(bool forward) override;
    bool lastQuestionSeen() const override { return m_lastQuestionSeen; }
    void setLastQuestionSeen(bool seen) override { m_lastQuestionSeen = seen; }

    void prepareQuestion(IQuestion *question) override;
    void nextVariant() override { moveVariant(1); }
    void previousVariant() override { moveVariant(-1); }
    void setVariant(IQuestionVariant *variant) override;
    void saveCurrentAnswer() override;
    void updateStatusContainer(StatusUpdate update = {}) override;
    void finish(const std::function<void()> &then) override;
    void autoAnswer(bool correct, int count) override;
    void mark() override;

    bool allAnswered() const override { return countUnanswered() == 0; }
    bool allReviewed() const override;
    int count() const override { return int(m_questionList.size()); }
    int countAnswered() const override;
    int countUnanswered() const override { return count() - countAnswered(); }
    int countCorrectAnswered() const override;
    int countWrongAnswered() const override { return countAnswered() - countCorrectAnswered(); }
    int countMarked() const override;
    /// Answers that no finished record holds yet.
    int countUnsaved() const;
    double sumErrorPoints() const override;

protected:
    bool isReview() const { return !qIsNaN(reviewMode()); }
    /// The record that this run writes; null once nothing is to change any more.
    virtual Record practiceRecord() const;

private:
    void start();
    Question findQuestion(qint64 questionId) const;
    Question seekFirstQuestion() const;
    void showQuestion(const Question &question);
    void moveVariant(qsizetype step);
    void updateQuestion(PracticeData &record, IQuestion &question, bool interim);
    void updateVariant(PracticeData &record, IQuestionVariant &variant, bool interim);
    void autosave();

    double m_practiceType = std::numeric_limits<double>::quiet_NaN();
    double m_practiceId = std::numeric_limits<double>::quiet_NaN();
    double m_reviewMode = std::numeric_limits<double>::quiet_NaN();
    Question m_currentQuestion;
    std::optional<std::chrono::milliseconds> m_startTime;
    std::optional<std::chrono::milliseconds> m_lastSaveTime;
    bool m_switchToPractice = false;
    QString m_practiceState;
    /// The practice is entered with its next question.
    bool m_isEntering = false;
    bool m_isFinishing = false;
    bool m_lastQuestionSeen = false;
    QList<Question> m_questionList;
    /// What is answered later finds by this whether the run still goes on.
    std::unique_ptr<QObject> m_run;
};
