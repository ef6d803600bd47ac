#pragma once

#include "TapTime.h"

#include <QQmlComponent>
#include <QQuickItem>

#include <algorithm>
#include <memory>
#include <vector>

/// A hundred buttons that need no component. At its best the machine for which this project sets its goals
/// makes them in a millisecond; how fast it is at the moment changes by half.
class PlainButtons
{
public:
    explicit PlainButtons(QQmlEngine &engine) : m_component(&engine)
    {
        m_component.setData(R"(import QtQuick
            Item {
                id: button
                property string label
                readonly property bool down: area.pressed
                width: 100; height: 48
                Rectangle {
                    anchors.fill: parent
                    border.color: "gray"; border.width: 2; color: area.pressed ? "silver" : "white"; radius: 10
                }
                Text {
                    anchors.fill: parent
                    font.bold: true; font.pixelSize: 16; horizontalAlignment: Text.AlignHCenter; text: button.label
                }
                MouseArea { id: area; anchors.fill: parent; hoverEnabled: true }
            })",
                            {});
    }

    std::unique_ptr<QQuickItem> makeOne()
    {
        std::unique_ptr<QQuickItem> item(qobject_cast<QQuickItem *>(m_component.create()));
        if (!item)
            qFatal("%s", qPrintable(m_component.errorString()));
        return item;
    }
    void make()
    {
        std::vector<std::unique_ptr<QQuickItem>> items;
        for (int i = 0; i < 100; ++i)
            items.push_back(makeOne());
    }

    /// The work that they take at this moment.
    double work()
    {
        double best = 1;
        for (int i = 0; i < 20; ++i) {
            const double start = workingTime();
            make();
            best = std::min(best, workingTime() - start);
        }
        return best;
    }

private:
    QQmlComponent m_component;
};
