/*
 * Tells what the app's buttons cost in memory: the same grid is built either from TouchButton or
 * from plain rectangles, and the process ends itself after its first frame. To compare them, run
 * it once for each kind.
 */
#include "Screens.h"
#include "TabletLayoutMR.h"

#include <QFile>
#include <QGuiApplication>
#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickItem>
#include <QQuickWindow>

#include <cstdio>

/// Opens a window with 20 buttons, of the app ("app") or drawn by hand ("bare"). Tells the memory in use at
/// the first frame, and ends.
int main(int argc, char **argv)
{
    QGuiApplication application(argc, argv);
    const bool isApp = argc > 1 && qstrcmp(argv[1], "app") == 0;
    QQuickWindow window;
    window.resize(1064, 600);
    QQmlEngine engine;
    // Built in both cases but initialised only for the app, so the bare run does without the app's
    // preparation.
    TabletLayoutMR layout(window);
    if (isApp) {
        Screens::prepare(engine);
        layout.initialize();
    }
    QQmlComponent component(&engine);
    component.setData(
        isApp ? "import QtQuick; import App.Buttons;"
                "Grid { columns: 5; Repeater { model: 20; TouchButton { label: 'Button ' + index } } }"
              : "import QtQuick;"
                "Grid { columns: 5; Repeater { model: 20; Rectangle { width: 120; height: 48; radius: 10;"
                "border.width: 2; Text { anchors.centerIn: parent; text: 'Button ' + index } } } }",
        {});
    auto *item = qobject_cast<QQuickItem *>(component.create());
    if (!item)
        qFatal("%s", qPrintable(component.errorString()));
    item->setParentItem(window.contentItem());
    // Queued, so that the lambda runs from the application's event loop and not inside the signal,
    // which may come from the render thread.
    QObject::connect(
        &window, &QQuickWindow::frameSwapped, &application,
        [] {
            QFile status(QStringLiteral("/proc/self/statm"));
            status.open(QIODevice::ReadOnly);
            // The second field counts resident pages, taken as 4096 bytes each: 25000 pages give
            // 102.4 megabytes.
            std::printf("%f\n", status.readAll().split(' ')[1].toDouble() * 4096 / 1e6);
            // _Exit does not flush stdio, so without this the number could be lost in a pipe.
            std::fflush(stdout);
            std::_Exit(0);
        },
        Qt::QueuedConnection);
    window.show();
    return application.exec();
}
