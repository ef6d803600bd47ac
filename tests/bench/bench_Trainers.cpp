/*
 * Measures the right-of-way trainer: how long the next situation takes to appear, and how long the
 * slowest picture takes while a vehicle drives. Crossroads brings a running program to the trainer
 * in its constructor and then offers the two steps, goOn and drive. Both benchmarks walk through
 * as many situations as the trainer has and keep the worst time.
 */
#include "Benchmark.h"

#include "Enum.h"
#include "RightOfWaySituationModule.h"
#include "RunningProgram.h"
#include "ScreenServices.h"
#include "StatusManager.h"
#include "TapTime.h"
#include "Vehicle.h"

#include <algorithm>

using namespace Qt::StringLiterals;

namespace {

/// A student at the first crossroad of the right-of-way trainer.
class Crossroads
{
public:
    Crossroads()
    {
        m_program.start();
        waitFor([] { return RunningProgram::state() == Enum::STATE_Login; });
        m_program.logIn(LearningService::DemoLogin, LearningService::DemoLogin);
        waitFor([] { return RunningProgram::state() == Enum::STATE_StartScreen; });
        StatusManager::instance().goToState(Enum::STATE_RightOfWaySituation);
        // Searched again at each check, because the module appears in the window only after the
        // change of state. The pointer found last is kept for the other methods.
        waitFor([this] {
            m_trainer = findItem<RightOfWaySituationModule>(m_program.window().contentItem());
            return m_trainer && !ScreenServices::isLoadingShown();
        });
        QTest::qWait(500);                                       // until the way in has faded
        waitFor([] { return FrameClock::instance().isIdle(); }); // the start screen has put off some checks
    }

    int count() const { return m_trainer->total(); }

    /// The time up to the picture of the next situation.
    double goOn()
    {
        // Remembered before the tap: the new situation is known by a position other than this.
        const int position = m_trainer->position();
        return timeUntilShown(m_program.window(), ComponentTest::find(m_program.window(), u"Next"_s),
                              [&] { return m_trainer->position() != position; });
    }

    /// The longest work on one picture while the first vehicle drives.
    double drive()
    {
        QQuickWindow &window = m_program.window();
        // The children are cast to Vehicle without a check, so the panel may hold nothing else,
        // and one of them must have order 1.
        const auto items = m_trainer->skin()->property("pnlVehicles").value<QQuickItem *>()->childItems();
        const auto first = std::ranges::find_if(
            items, [](const QQuickItem *item) { return static_cast<const Vehicle *>(item)->order() == 1; });
        auto *vehicle = static_cast<Vehicle *>(*first);
        bool isDriving = true;
        double longest = 0;
        QElapsedTimer timer;
        const QObject frame;
        // The frame object is the context of all three connections. They end with it when the
        // method returns, so the next drive does not call lambdas whose variables are gone.
        QObject::connect(vehicle, &Vehicle::animationFinished, &frame, [&] { isDriving = false; });
        // Timed from the start of synchronising to the end of rendering, so the idle time between
        // two pictures is left out.
        QObject::connect(&window, &QQuickWindow::beforeSynchronizing, &frame, [&] { timer.start(); });
        QObject::connect(&window, &QQuickWindow::afterRendering, &frame,
                         [&] { longest = std::max(longest, double(timer.nsecsElapsed()) / 1e9); });
        QTest::mouseClick(&window, Qt::LeftButton, {}, ComponentTest::center(vehicle));
        waitFor([&] { return !isDriving; });
        return longest;
    }

private:
    RunningProgram m_program;
    // Not owned: it is an item in the window of m_program.
    RightOfWaySituationModule *m_trainer = nullptr;
};

const Benchmark situations("trainers.situation (slowest)", 2, [] {
    Crossroads crossroads;
    double slowest = 0;
    // Takes n steps for n situations, so the step from the last one is measured too and has to
    // change the position as well.
    for (int i = 0; i < crossroads.count(); ++i)
        slowest = std::max(slowest, crossroads.goOn());
    return Figure{slowest, 0.016};
});

const Benchmark drives("trainers.drive (slowest picture)", 1, [] {
    Crossroads crossroads;
    double slowest = 0;
    for (int i = 0; i < crossroads.count(); ++i) {
        // Drives before going on, so that the first situation is included. The time of goOn is not
        // used here.
        slowest = std::max(slowest, crossroads.drive());
        crossroads.goOn();
    }
    return Figure{slowest, 0.016};
});

} // namespace
