#pragma once

#include "ComponentTest.h"
#include "FrameClock.h"

#include <QElapsedTimer>
#include <QTest>

#include <functional>

inline void waitFor(const std::function<bool()> &happened)
{
    if (!QTest::qWaitFor(happened, 20000))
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
                     [&] { isDrawn = isDone() && FrameClock::instance().isIdle(); });
    QObject::connect(&window, &QQuickWindow::afterRendering, &frame, [&] { isShown = isDrawn; });
    QElapsedTimer timer;
    timer.start();
    QTest::mouseClick(&window, Qt::LeftButton, {}, place);
    while (!isShown && timer.elapsed() < 5000) {
        QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
        // What was put off may have changed nothing to be seen.
        if (isDone() && FrameClock::instance().isIdle())
            window.update();
    }
    if (!isShown)
        qFatal("A tap does nothing");
    const double seconds = double(timer.nsecsElapsed()) / 1e9;
    // People look at what they see: what moves comes to rest.
    QTest::qWait(50);
    return seconds;
}

/// The time from a tap up to the first picture of its work in that area. What the app puts off may change
/// nothing there any more.
inline double timeUntilFirstPicture(QQuickWindow &window, const QQuickItem *item, const QQuickItem &area,
                                    const std::function<bool()> &isDone)
{
    const QPoint place = ComponentTest::center(item);
    const auto picture = [&] {
        return window.grabWindow().copy(area.mapRectToScene(area.boundingRect()).toAlignedRect());
    };
    bool isDrawn = false;
    qint64 shown = 0;
    const QObject frame;
    QElapsedTimer timer;
    QObject::connect(&window, &QQuickWindow::beforeSynchronizing, &frame, [&] { isDrawn = isDone(); });
    QObject::connect(&window, &QQuickWindow::afterRendering, &frame, [&] {
        if (isDrawn && !shown)
            shown = timer.nsecsElapsed();
    });
    // Nothing that was put off runs before the picture is kept.
    FrameClock::instance().setManual(true);
    timer.start();
    QTest::mouseClick(&window, Qt::LeftButton, {}, place);
    while (!shown && timer.elapsed() < 5000)
        QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
    const QImage first = picture();
    FrameClock::instance().setManual(false);
    QTest::qWait(100);
    if (!shown || picture() != first)
        qFatal("The first picture after a tap is not whole");
    return double(shown) / 1e9;
}
