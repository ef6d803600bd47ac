#pragma once

#include "ComponentTest.h"
#include "FrameClock.h"

#include <QElapsedTimer>
#include <QTest>

#include <ctime>
#include <functional>

/// What this thread has worked, in seconds: others on the machine do not count.
inline double workingTime()
{
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) + double(time.tv_nsec) / 1e9;
}

inline void waitFor(const std::function<bool()> &happened)
{
    if (!QTest::qWaitFor(happened, 20000))
        qFatal("The app does not go on");
}

/// Until something has set the time at which it was shown. QTest sleeps between events, so that what comes after
/// a picture would run before it.
inline void waitUntilShown(const double &shown)
{
    QElapsedTimer timer;
    timer.start();
    while (!shown && timer.elapsed() < 20000)
        QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
    if (!shown)
        qFatal("The app does not go on");
}

/// The first item of that class; null when there is none.
template <typename Item>
Item *findItem(QQuickItem *item)
{
    if (auto *found = qobject_cast<Item *>(item))
        return found;
    const auto children = item->childItems();
    for (QQuickItem *child : children) {
        if (Item *found = findItem<Item>(child))
            return found;
    }
    return nullptr;
}

/// The time from a tap up to the picture that shows all of what it did.
inline double timeUntilShown(QQuickWindow &window, const QQuickItem *item,
                             const std::function<bool()> &isDone)
{
    const QPoint place = ComponentTest::center(item);
    bool isDrawn = false;
    bool isShown = false;
    const QObject frame;
    QObject::connect(&window, &QQuickWindow::beforeSynchronizing, &frame,
                     [&] { isDrawn = isDone() && FrameClock::instance().isAtRest(); });
    QObject::connect(&window, &QQuickWindow::afterRendering, &frame, [&] { isShown = isDrawn; });
    QElapsedTimer timer;
    timer.start();
    QTest::mouseClick(&window, Qt::LeftButton, {}, place);
    while (!isShown && timer.elapsed() < 5000) {
        QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
        // What was put off may have changed nothing to be seen.
        if (isDone() && FrameClock::instance().isAtRest())
            window.update();
    }
    if (!isShown)
        qFatal("A tap does nothing");
    const double seconds = double(timer.nsecsElapsed()) / 1e9;
    // People look at what they see: what moves comes to rest.
    QTest::qWait(50);
    return seconds;
}

/// The work from a tap up to the first picture of what it did in that area. What the app puts off may change
/// nothing there any more.
inline double workUntilFirstPicture(QQuickWindow &window, const QQuickItem *item, const QQuickItem &area,
                                    const std::function<bool()> &isDone)
{
    const QPoint place = ComponentTest::center(item);
    const auto picture = [&] {
        return window.grabWindow().copy(area.mapRectToScene(area.boundingRect()).toAlignedRect());
    };
    bool isDrawn = false;
    double shown = 0;
    const QObject frame;
    QObject::connect(&window, &QQuickWindow::beforeSynchronizing, &frame, [&] { isDrawn = isDone(); });
    QObject::connect(&window, &QQuickWindow::afterRendering, &frame, [&] {
        if (isDrawn && !shown)
            shown = workingTime();
    });
    // Nothing that was put off runs before the picture is kept.
    FrameClock::instance().setManual(true);
    const double start = workingTime();
    QTest::mouseClick(&window, Qt::LeftButton, {}, place);
    waitUntilShown(shown);
    const QImage first = picture();
    FrameClock::instance().setManual(false);
    QTest::qWait(100);
    if (picture() != first)
        qFatal("The first picture after a tap is not whole");
    return shown - start;
}
