#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <vector>

#include "DelayedActionCollector.h"
#include "IGuidedLearnPath.h"
#include "LearnPathStep.h"

/// The guided learning path: nine steps in three levels, how far the student has come, and the way on.
class GuidedLearnPath : public DelayedActionCollector, public IGuidedLearnPath
{
    Q_OBJECT

public:
    using DelayedActionCollector::DelayedActionCollector;

    void loadDataFromXML(const pugi::xml_node &element);
    void cleanup();
    /// Follows the flash cards and the catalogue: new questions may lead the student back.
    void registerEventListener();

    /// False while requests wait, which may change everything, and for a path without any question: its
    /// topics, cards or questions did not arrive.
    bool isLoaded() const override;
    /// Calls as soon as no request waits any more, as long as the context lives.
    static void afterRequests(const QObject *context, const std::function<void()> &call);
    /// Everything has been learned.
    bool completed() const override;

    const std::vector<std::unique_ptr<LearnPathStep>> &steps() const { return m_steps; }
    /// Null before the path is loaded and after its last step.
    const LearnPathStep *currentStep() const;
    int niveauIndex() const override;
    int stepIndex() const override;
    /// -1 without a current step.
    double stepId() const;
    int stepTotalCount() const;
    int stepCorrectCount() const;
    int stepCorrectPercentage() const override;
    int status() const override;
    bool currentNiveauCompleted() const;
    bool isNiveauCompleted(int niveau) const override;

    // Of the current step's question list
    int statusTotalCount() const { return statusCorrectCount() + statusWrongCount(); }
    int statusCorrectCount() const;
    int statusWrongCount() const;
    int statusCorrectPercentage() const;
    int statusWrongPercentage() const { return 100 - statusCorrectPercentage(); }

    /// Goes on with the path: the next questions, the next step, or what follows the last one.
    void start();
    /// Tells the student once that new questions have led back. False when there is nothing to tell.
    bool showResetPositionHint();

    /// What a list of questions leaves out: those answered rightly the last time, or those ever answered.
    enum class Exclude { None, Correct, Answered };
    /// The questions of the step's topics that are no heavier than its level.
    static QList<qint64> questionsOfStep(const LearnPathStep &step, Exclude exclude);

    /// The current step's record of a question; null when it is not in the current list.
    const PracticeDataQuestion *getQuestion(qint64 questionId) const;

    struct Place
    {
        double stepId;
        double stepIndex;
    };
    /// The runs to come belong to the present step, wherever a reload leads the path meanwhile.
    void beginRun() { m_runPlace = {stepId(), double(stepIndex())}; }
    Place runPlace() const { return m_runPlace.value_or(Place{stepId(), double(stepIndex())}); }

    /// A new question list was begun for the current step. The next run takes the news to the service.
    void setNewQuestionList(bool isNew) { m_newQuestionList = isNew; }
    bool takeNewQuestionList();

    /// Folds a run into the step that it names.
    void applyPracticeData(const PracticeData &run);

signals:
    /// A new path replaced the old one, runs folded in before included.
    void loaded();

private:
    static constexpr int StepCount = 9;
    static constexpr int LastStep = StepCount - 1;

    /// For a student who has already said to go on.
    void startAfterRequests();
    bool hasQuestions() const;
    /// The student has gone on from the last step.
    bool isAtEnd() const { return m_position >= StepCount; }
    static void addTopicListToQuestionList(QList<qint64> &questionIds, const QList<Topic *> &topics,
                                           const LearnPathStep &step, Exclude exclude);
    LearnPathStep *stepAtPosition() const;
    void checkPosition();
    static QList<qint64> neverAsked(const LearnPathStep &lastStep);
    QList<qint64> openQuestions(const LearnPathStep &step) const;
    QList<qint64> buildQuestionList();
    void gotoNextStep();
    bool isTheoryLessonSelectionDue() const;
    void recordPosition();
    static void offerRoadlens(const QString &key);

    bool m_loaded = false;
    std::vector<std::unique_ptr<LearnPathStep>> m_steps;
    /// The current step's place among the steps.
    int m_position = 0;
    std::optional<Place> m_runPlace;
    bool m_newQuestionList = false;
    bool m_wasReset = false;
};
