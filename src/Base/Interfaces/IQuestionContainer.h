#pragma once

#include <QList>

#include <functional>
#include <limits>

#include "ISimpleQuestionContainer.h"

class IQuestionVariant;

struct StatusUpdate
{
    /// The run goes on: its answers do not count as saved yet.
    bool interim = false;
};

/// The running practice or exam.
class IQuestionContainer : public ISimpleQuestionContainer
{
    Q_OBJECT

public:
    using ISimpleQuestionContainer::ISimpleQuestionContainer;

    /// Empties the run. The id names the topic, questionnaire entry or knowledge group that is practised.
    virtual void initialize(double practiceType,
                            double practiceId = std::numeric_limits<double>::quiet_NaN()) = 0;
    virtual double practiceId() const = 0;
    virtual bool isExamSimulationMode() const = 0;
    /// A presenting host drives the app.
    virtual bool isPresentationSystemMode() const = 0;
    virtual bool guidedLearnPathMode() const = 0;
    /// Enters the screen state of the run.
    virtual void gotoPractice() = 0;

    virtual QList<std::shared_ptr<IQuestion>> questionList() const = 0;
    /// In an exam the questions of the current licence class, else all.
    virtual QList<std::shared_ptr<IQuestion>> currentQuestionList() const = 0;
    /// Counts from 0; -1 when there is no current question.
    virtual int currentIndex() const = 0;
    virtual void setCurrentIndex(int index) = 0;
    /// Goes to the next or previous question that suits the review, round the ends of the list.
    virtual void move(bool forward) = 0;
    /// The last question of the list has been left once.
    virtual bool lastQuestionSeen() const = 0;
    virtual void setLastQuestionSeen(bool seen) = 0;

    /// Chooses the question's variant and gives it its stored answer where the run keeps one.
    virtual void prepareQuestion(IQuestion *question) = 0;
    virtual void nextVariant() = 0;
    virtual void previousVariant() = 0;
    virtual void setVariant(IQuestionVariant *variant) = 0;

    /// Has the screen store the answer that is being entered.
    virtual void saveCurrentAnswer() = 0;
    /// Copies the run into the pending practice data and saves them.
    virtual void updateStatusContainer(StatusUpdate update = {}) = 0;
    /// Ends the run: sends the answers, and then lets the student go on if the same screen is still there.
    /// What the service did not take waits on the device. Further calls meanwhile do nothing.
    virtual void finish(const std::function<void()> &then) = 0;
    /// Answers up to `count` open questions.
    virtual void autoAnswer(bool correct, int count) = 0;
    /// Toggles the mark of the current variant.
    virtual void mark() = 0;

    virtual bool allAnswered() const = 0;
    virtual bool allReviewed() const = 0;
    virtual int count() const = 0;
    virtual int countAnswered() const = 0;
    virtual int countUnanswered() const = 0;
    virtual int countCorrectAnswered() const = 0;
    virtual int countWrongAnswered() const = 0;
    virtual int countMarked() const = 0;
    virtual double sumErrorPoints() const = 0;

signals:
    /// Asks the question screen to store the answer that is being entered, before it returns.
    void saveCurrentAnswerRequested();
    void examClassChanged();
    void markChanged();
    /// In an exam: the question that stays in sight has got its answer, or lost it.
    void answeredChanged();
};
