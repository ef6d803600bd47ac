/*
 * Sets a random speed, road and outcome, then builds a question distance that fits the outcome. An
 * answer is judged against that outcome, after which the curve is drawn and the car set moving.
 * Each frame moves the car on until it reaches the end that belongs to the outcome.
 */
#include "BreakingDistanceModule.h"

#include "ElapsedClock.h"
#include "FrameClock.h"
#include "RandomUtil.h"

#include <cmath>

using namespace Qt::StringLiterals;

namespace {

/// As in the right-of-way trainer: slow enough to follow.
constexpr double StepsPerSecond = 24;
constexpr double StepWidth = 10;
constexpr double StartOffset = 20;

/// A whole number below the limit.
int random(int limit)
{
    return RandomUtil::generator().bounded(limit);
}

} // namespace

void BreakingDistanceModule::generateSituation()
{
    stopAnimation();
    setIsQuestion(true);
    // Gives 20 to 115 in steps of 5.
    setSpeed(random(20) * 5 + 20);
    setIsWet(random(2) == 1);
    setBreakingDistance(BreakingDistanceDrawing::distance(speed(), isWet()));

    // The margin grows with the speed. At 50 km/h it is 5, so a crash lacks 5 to 10 m, a stop just
    // in time has 0 to 5 m to spare and an early one 5 to 10 m.
    const int margin = speed() < 30 ? 2 : speed() < 60 ? 5 : speed() < 90 ? 8 : 10;
    setResult(random(3));
    const int offset = random(margin + 1);
    setDiff(result() == Crashes ? -(offset + margin) : result() == StopsEarly ? offset + margin : offset);
    // Rounds to the nearest metre: 33.75 m needed and a diff of -5 give floor(29.25) = 29.
    setQuestionDistance(std::floor(breakingDistance() + diff() + 0.5));
    applySkinState();
}

void BreakingDistanceModule::answer(bool stops)
{
    setIsQuestion(false);
    setIsCorrect(stops == (result() != Crashes));
    drawSolution();
    startAnimation();
    applySkinState();
}

void BreakingDistanceModule::componentComplete()
{
    SkinnedComponent::componentComplete();
    generateSituation();
}

QString BreakingDistanceModule::currentSkinState() const
{
    return (isWet() ? u"wet"_s : u"dry"_s) + (isQuestion() ? u"Question"_s : u"Solution"_s);
}

void BreakingDistanceModule::drawSolution()
{
    if (drawing)
        drawing->draw(speed(), isWet());
}

void BreakingDistanceModule::startAnimation()
{
    if (!car)
        return;
    car->setX(StartOffset);
    car->setSource(u"CarRed"_s);
    m_steps = 0;
    m_lastFrame = ElapsedClock::now();
    // The unique connection keeps a second start from moving the car twice a frame.
    connect(&FrameClock::instance(), &FrameClock::frame, this, &BreakingDistanceModule::onFrame,
            Qt::UniqueConnection);
}

void BreakingDistanceModule::stopAnimation()
{
    disconnect(&FrameClock::instance(), nullptr, this, nullptr);
}

void BreakingDistanceModule::onFrame()
{
    if (!car)
        return stopAnimation();
    const auto now = ElapsedClock::now();
    // Time passed sets the pace, not the number of frames: 24 steps of 10 make 240 units a second
    // at any frame rate.
    m_steps += StepsPerSecond * std::chrono::duration<double>(now - m_lastFrame).count();
    m_lastFrame = now;
    // The limits are for the car's right edge, hence its width is taken off.
    const double end = (result() == Crashes ? 220 : result() == StopsJustInTime ? 205 : 190) - car->width();
    const double offset = StartOffset + m_steps * StepWidth;
    car->setX(std::min(offset, end));
    if (offset < end)
        return;
    if (result() == Crashes)
        car->setSource(u"CarRed_Accident"_s);
    stopAnimation();
}

#include "moc_BreakingDistanceModule.cpp"
