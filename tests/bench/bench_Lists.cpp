#include "Benchmark.h"

#include "DataGroup.h"
#include "ItemRenderer.h"
#include "Screens.h"
#include "Skins.h"
#include "TabletLayoutMR.h"

#include <QElapsedTimer>
#include <QFile>
#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickItem>
#include <QQuickWindow>
#include <QTemporaryDir>

#include <malloc.h>

#include <limits>
#include <memory>

using namespace Qt::StringLiterals;

/// A row like those of the app's lists: a symbol, a name and a figure.
class BenchRow : public ItemRenderer
{
    Q_OBJECT
    Q_PROPERTY(QString figure READ figure NOTIFY dataChanged)

public:
    QString figure() const { return QString::number(data().toString().size()); }

protected:
    void onDataChange() override { setLabel(data().toString()); }
};

namespace {

constexpr int RowCount = 2500;
constexpr int RowHeight = 48;

const char *const RowSkin = R"(import QtQuick
    import Varn.Components
    import App.ItemRenderers
    Skin {
        id: skin
        property BenchRow hostComponent
        property alias labelDisplay: label
        skinStates: "normal hovered down"
        implicitHeight: 48
        RowBackground { down: skin.on.down; hovered: skin.on.hovered }
        SWFSymbol { id: icon; anchors.verticalCenter: parent.verticalCenter; fill: Theme.color.themeFill; height: 24; source: "iconPlayVideo"; width: 24 }
        Label { id: label; anchors.left: icon.right; anchors.verticalCenter: parent.verticalCenter }
        Label { anchors.right: parent.right; anchors.verticalCenter: parent.verticalCenter; text: skin.hostComponent.figure }
    })";

const char *const AppList = R"(import QtQuick
    import Varn.Components
    import App.Scrollers
    Scroller { width: 800; DataGroup { itemRenderer: "BenchRow" } })";

const char *const PlainList = R"(import QtQuick
    ListView { width: 800; model: 2500; delegate: Text { height: 48; text: "Behaviour on the road " + index } })";

/// What a row with a symbol and two texts takes at the least.
const char *const SameList = R"(import QtQuick
    ListView {
        width: 800; model: 2500
        delegate: Rectangle {
            height: 48; width: 800
            Rectangle { anchors.bottom: parent.bottom; color: "gray"; height: 1; width: 800 }
            Image { id: icon; anchors.verticalCenter: parent.verticalCenter; cache: false; source: "qrc:/symbols/play_circle.svg"; sourceSize: Qt.size(24, 24) }
            Text { anchors.left: icon.right; anchors.verticalCenter: parent.verticalCenter; text: "Behaviour on the road " + index }
            Text { anchors.right: parent.right; anchors.verticalCenter: parent.verticalCenter; text: index }
        }
    })";

/// Shows one of the lists in a window and moves it.
class Stage
{
public:
    Stage() : m_layout(m_window)
    {
        qmlRegisterType<BenchRow>("Varn.Components", 1, 0, "BenchRow");
        Screens::prepare(m_engine);
        m_layout.initialize();
        QFile skin(m_folder.filePath(u"BenchRowSkin.qml"_s));
        if (!skin.open(QIODevice::WriteOnly))
            qFatal("The benchmark cannot write its skin");
        skin.write(RowSkin);
        skin.close();
        Skins::updateSkinClass(u"BenchRow"_s, QUrl::fromLocalFile(skin.fileName()).toString());
        for (int i = 0; i < RowCount; ++i)
            m_items += u"Behaviour on the road %1"_s.arg(i);
        m_window.resize(800, 600);
        m_window.show();
    }

    /// The time up to the first picture.
    double open(const char *list, int height = 600)
    {
        QElapsedTimer timer;
        timer.start();
        QQmlComponent component(&m_engine);
        component.setData(list, {});
        m_list.reset(qobject_cast<QQuickItem *>(component.create()));
        if (!m_list)
            qFatal("%s", qPrintable(component.errorString()));
        m_list->setHeight(height);
        m_list->setParentItem(m_window.contentItem());
        if (auto *group = m_list->findChild<DataGroup *>())
            group->setDataProvider(m_items);
        m_window.grabWindow();
        return double(timer.nsecsElapsed()) / 1e9;
    }

    /// The slowest picture of a flight through the list.
    double scroll()
    {
        qint64 slowest = 0;
        for (int frame = 1; frame <= 100; ++frame) {
            QElapsedTimer timer;
            timer.start();
            // Faster and faster, up to more than a page at a time.
            m_list->setProperty("contentY", frame * frame * 7);
            m_window.grabWindow();
            slowest = std::max(slowest, timer.nsecsElapsed());
        }
        return double(slowest) / 1e9;
    }

    /// What one more row in sight takes, in megabytes.
    double memoryPerRow(const char *list)
    {
        const auto used = [&](int rows) {
            m_list.reset();
            m_engine.collectGarbage();
            // The scene lets go of the last list only with the next picture.
            m_window.grabWindow();
            const auto inUse = [] {
                const auto info = mallinfo2();
                return double(info.uordblks + info.hblkhd);
            };
            const double before = inUse();
            open(list, rows * RowHeight);
            return inUse() - before;
        };
        // What the first long list takes once and for all is not the rows'.
        used(110);
        return (used(110) - used(10)) / 100 / 1e6;
    }

private:
    QTemporaryDir m_folder;
    QQuickWindow m_window;
    QQmlEngine m_engine;
    TabletLayoutMR m_layout;
    QVariantList m_items;
    std::unique_ptr<QQuickItem> m_list;
};

Figure quickest(const std::function<double(Stage &, const char *list)> &time)
{
    Stage stage;
    Figure best{std::numeric_limits<double>::max(), std::numeric_limits<double>::max()};
    for (int round = 0; round < 10; ++round) {
        best.value = qMin(best.value, time(stage, AppList));
        best.floor = qMin(best.floor, time(stage, PlainList));
    }
    return best;
}

const Benchmark opening("lists.open (2500)", Surplus{0.1}, [] {
    return quickest([](Stage &stage, const char *list) { return stage.open(list); });
});

const Benchmark scrolling("lists.slowest frame", 1, [] {
    const Figure best = quickest([](Stage &stage, const char *list) {
        stage.open(list);
        return stage.scroll();
    });
    // Beside the time that a display has between two pictures, which a plain list may miss as well.
    return Figure{best.value, std::max(best.floor, 0.016)};
});

const Benchmark memory("lists.memory per row", MemoryRatio{1.5}, [] {
    Stage stage;
    return Figure{stage.memoryPerRow(AppList), stage.memoryPerRow(SameList)};
});

} // namespace

#include "bench_Lists.moc"
