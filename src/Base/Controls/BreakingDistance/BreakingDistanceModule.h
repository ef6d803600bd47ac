#pragma once

#include "BreakingDistanceDrawing.h"
#include "SWFSymbol.h"
#include "SkinnedComponent.h"

#include <chrono>

/// Practises the stopping distance: the student says whether a car stops before an obstacle, and then sees how
/// far it drives at each speed.
class BreakingDistanceModule : public SkinnedComponent
{
    Q_OBJECT
    OBSERVABLE(bool, isWet, IsWet, true)
    /// The situation waits for its answer.
    OBSERVABLE(bool, isQuestion, IsQuestion, true)
    OBSERVABLE(bool, isCorrect, IsCorrect, false)
    /// Kilometres an hour.
    OBSERVABLE(double, speed, Speed, 0)
    /// What the car needs to stop, in metres, the way until the driver reacts included.
    OBSERVABLE(double, breakingDistance, BreakingDistance, 0)
    /// How much more there is than it needs, before rounding.
    OBSERVABLE(double, diff, Diff, 0)
    /// What the question says there is, in whole metres.
    OBSERVABLE(double, questionDistance, QuestionDistance, 0)
    /// One of the cases below.
    OBSERVABLE(int, result, Result, 0)
    QML_ELEMENT

public:
    enum Case { Crashes, StopsJustInTime, StopsEarly };

    using SkinnedComponent::SkinnedComponent;

    Q_INVOKABLE void generateSituation();
    /// The student's answer: whether the car stops in time.
    Q_INVOKABLE void answer(bool stops);

protected:
    void componentComplete() override;
    QString currentSkinState() const override;
    void leaveScreen() override { stopAnimation(); }

    SkinPart<BreakingDistanceDrawing> drawing{this, "drawing", SkinPartBase::Required};
    SkinPart<SWFSymbol> car{this, "car", SkinPartBase::Required};

private:
    void drawSolution();
    void startAnimation();
    void stopAnimation();
    void onFrame();

    double m_steps = 0;
    std::chrono::milliseconds m_lastFrame{};
};
