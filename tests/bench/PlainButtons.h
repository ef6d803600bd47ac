#pragma once

#include "TapTime.h"

#include <QQmlComponent>
#include <QQuickItem>

#include <algorithm>
#include <memory>
#include <vector>

/// Buttons that need no component.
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
    void make(int count)
    {
        std::vector<std::unique_ptr<QQuickItem>> items;
        for (int i = 0; i < count; ++i)
            items.push_back(makeOne());
    }

    /// The work for as many as the machine for which this project sets its goals makes in about a millisecond at
    /// its best, after a rest like the one before a tap. How fast it is at the moment changes by half.
    double workOfMillisecond()
    {
        const double start = workingTime();
        make(75);
        return workingTime() - start;
    }

private:
    QQmlComponent m_component;
};
