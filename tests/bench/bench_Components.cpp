/*
 * Sets the app's window and its skinned button against plain counterparts. The window figures come
 * from bench_window, run as a process of its own for each sample, while the button figures come
 * from items built inside a Stage in this process. In a Figure, value is the app's side and floor
 * the plain one.
 */
#include "Benchmark.h"

#include "PlainButtons.h"
#include "Screens.h"
#include "SkinnedComponent.h"
#include "TabletLayoutMR.h"

#include <QCoreApplication>
#include <QElapsedTimer>
#include <QEventLoop>
#include <QProcess>
#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickItem>
#include <QQuickWindow>
#include <QTimer>

#include <limits>
#include <memory>

using namespace Qt::StringLiterals;

namespace {

/// The time to the first frame, and the memory then in use, of the app's window and of a bare one.
Figure window(bool memory)
{
    Figure best{std::numeric_limits<double>::max(), std::numeric_limits<double>::max()};
    for (int round = 0; round < 10; ++round) {
        // The pointers let one loop fill both sides, and taking turns within a round exposes both
        // to the same state of the system.
        for (const auto &[kind, value] : {std::pair{u"app"_s, &best.value}, {u"bare"_s, &best.floor}}) {
            QElapsedTimer timer;
            timer.start();
            QProcess process;
            process.start(QCoreApplication::applicationDirPath() + u"/bench_window"_s, {kind});
            // The clock stops at the first output of the process, so bench_window has to write
            // only once its frame is there. For the memory figure that output is read as a number.
            process.waitForReadyRead();
            const double seconds = double(timer.nsecsElapsed()) / 1e9;
            *value = qMin(*value, memory ? process.readAll().toDouble() : seconds);
            process.waitForFinished();
        }
    }
    return best;
}

const Benchmark firstFrame("window.first frame", Surplus{0.1}, [] { return window(false); });
const Benchmark memory("window.memory", Surplus{40, true}, [] { return window(true); });

/// A window whose items are written in QML.
struct Stage
{
    Stage() : layout(window)
    {
        Screens::prepare(engine);
        layout.initialize();
        window.resize(640, 480);
    }

    std::unique_ptr<QQuickItem> create(QQmlComponent &component)
    {
        // The cast gives null both when the QML fails to load and when its root is no item. The
        // caller owns the result.
        std::unique_ptr<QQuickItem> item(qobject_cast<QQuickItem *>(component.create()));
        if (!item)
            qFatal("%s", qPrintable(component.errorString()));
        return item;
    }

    // Built in this order and destroyed in reverse: layout takes the window in its constructor and
    // so has to come after it.
    QQuickWindow window;
    QQmlEngine engine;
    TabletLayoutMR layout;
};

const Benchmark attach("components.attach (100)", 3, [] {
    Stage stage;
    QQmlComponent skinned(&stage.engine);
    skinned.setData("import App.Buttons; TouchButton { label: 'Go' }", {});
    PlainButtons plain(stage.engine);
    // The items go at the end of each call, so a call covers both building and releasing 100 of
    // them.
    const auto make = [&] {
        std::vector<std::unique_ptr<QQuickItem>> items;
        for (int i = 0; i < 100; ++i)
            items.push_back(stage.create(skinned));
    };
    return measure(make, [&] { plain.make(100); });
});

/// The quickest of several presses, each after a rest, up to the frame that shows it.
double tapTime(Stage &stage, const std::unique_ptr<QQuickItem> &item,
               const std::function<bool(QQuickItem *)> &isDown)
{
    item->setParentItem(stage.window.contentItem());
    double best = std::numeric_limits<double>::max();
    for (int round = 0; round < 40; ++round) {
        // Serves the rest and the wait for the frame, and as the context of both connections,
        // which therefore end with the round.
        QEventLoop loop;
        QTimer::singleShot(40, &loop, &QEventLoop::quit);
        loop.exec();

        // Even rounds press and odd ones release, so each event finds the button in the other
        // state and has a change to show.
        const bool down = round % 2 == 0;
        bool isShown = false;
        // The state is checked just before the scene takes it over, so that the frame ending the
        // wait really contains it. Checked only after rendering, a change too late for that frame
        // could pass as shown.
        QObject::connect(&stage.window, &QQuickWindow::beforeSynchronizing, &loop,
                         [&] { isShown = isDown(item.get()) == down; });
        QObject::connect(&stage.window, &QQuickWindow::afterRendering, &loop, [&] {
            if (isShown)
                loop.quit();
        });
        QElapsedTimer timer;
        timer.start();
        QMouseEvent event(down ? QEvent::MouseButtonPress : QEvent::MouseButtonRelease, {20, 20}, {20, 20},
                          {20, 20}, Qt::LeftButton, down ? Qt::LeftButton : Qt::NoButton, {});
        QCoreApplication::sendEvent(&stage.window, &event);
        loop.exec();
        best = qMin(best, double(timer.nsecsElapsed()) / 1e9);
    }
    return best;
}

const Benchmark tap("components.tap", 1.5, [] {
    Stage stage;
    stage.window.show();
    QQmlComponent skinned(&stage.engine);
    skinned.setData("import App.Buttons; TouchButton { label: 'Go' }", {});
    const double tap = tapTime(stage, stage.create(skinned), [](QQuickItem *item) {
        return qobject_cast<SkinnedComponent *>(item)->skin()->currentState() == "down"_L1;
    });
    return Figure{tap, tapTime(stage, PlainButtons(stage.engine).makeOne(),
                               [](QQuickItem *item) { return item->property("down").toBool(); })};
});

} // namespace
