/*
 * Measures how fast a stroke with the eraser follows the finger in the picture help. It logs in,
 * opens the pop-up, holds the mouse button down and times each move until the next rendered
 * picture. The moves come one at a time: the next is sent only when the last has been drawn or has
 * waited too long.
 */
#include "Benchmark.h"

#include "DrawingArea.h"
#include "Enum.h"
#include "RunningProgram.h"
#include "ScreenServices.h"
#include "Screens.h"
#include "TapTime.h"
#include "TouchButton.h"

#include <algorithm>
#include <vector>

using namespace Qt::StringLiterals;

namespace {

constexpr int MoveCount = 400;

/// Rubs over the picture help of a phone and gives the time that 95 of 100 moves keep to, up to the picture.
double rub()
{
    RunningProgram program;
    program.start();
    waitFor([] { return RunningProgram::state() == Enum::STATE_Login; });
    program.logIn(LearningService::DemoLogin, LearningService::DemoLogin);
    waitFor([] { return RunningProgram::state() == Enum::STATE_StartScreen; });
    waitFor([] { return FrameClock::instance().isIdle() && !ScreenServices::isLoadingShown(); });
    Screens::open(u"SmartQuestionHelp"_s);
    QQuickWindow &window = program.window();
    // The part may not exist yet, hence the check for null before its state is read.
    waitFor([&] {
        const auto *tool = ComponentTest::part<TouchButton>(window, "btnEraser");
        return tool && tool->selected();
    });
    QTest::qWait(500); // until the pop-up has faded in

    const auto *area = ComponentTest::part<DrawingArea>(window, "grpDrawingArea");
    // Kept inside the edges of the area, with 120 left free at the top and 40 at the other sides.
    const QRect place = area->mapRectToScene(area->boundingRect()).toRect().adjusted(40, 120, -40, -40);
    bool isShown = false;
    const QObject frame;
    QObject::connect(&window, &QQuickWindow::afterRendering, &frame, [&] { isShown = true; });
    QTest::mousePress(&window, Qt::LeftButton, {}, place.topLeft());
    std::vector<double> times;
    for (int i = 0; i < MoveCount; ++i) {
        // Sweeps across in steps of 37, wrapping at the width, while sinking slowly from top to
        // bottom. With a width of 300 and a height of 400, move 9 lands at 33 across (333 % 300)
        // and 9 down.
        const QPoint to(place.x() + i * 37 % place.width(), place.y() + i * place.height() / MoveCount);
        QElapsedTimer timer;
        timer.start();
        // Cleared before the move is sent, so that an earlier picture does not end the wait.
        isShown = false;
        QTest::mouseMove(&window, to);
        while (!isShown && timer.elapsed() < 5000)
            QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
        times.push_back(double(timer.nsecsElapsed()) / 1e9);
    }
    QTest::mouseRelease(&window, Qt::LeftButton, {}, place.topLeft());
    std::ranges::sort(times);
    // Index 380 of the 400 sorted times: 380 moves took no longer than this one.
    return times[MoveCount * 95 / 100];
}

const Benchmark stroke("help.stroke (95 %)", 1, [] { return Figure{rub(), 0.016}; });

} // namespace
