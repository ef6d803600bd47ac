import QtQuick
import Varn.Components
import App.Calendar

/// Free times are white, the rest is grey. The appointments lie over the lines of the half hours.
Skin {
    id: skin
    property WeekCalendarDayRenderer hostComponent

    implicitHeight: hostComponent.totalHeight
    implicitWidth: 120

    DayTimes {
        anchors.fill: parent
        color: CalendarColors.shaded
        freeColor: CalendarColors.free
        freeTimes: skin.hostComponent.freeTimes
        lineColor: CalendarColors.divider
    }
    Rectangle {
        anchors.bottom: parent.bottom
        anchors.right: parent.right
        anchors.top: parent.top
        antialiasing: true
        color: CalendarColors.divider
        width: 2
    }
    Repeater {
        model: skin.hostComponent.appointments

        Rectangle {
            id: appointment
            required property var modelData
            color: appointment.modelData.color
            height: Math.min(appointment.modelData.height, skin.height - y)
            width: parent?.width ?? 0
            y: appointment.modelData.top

            Label {
                id: text
                readonly property real lineRoom: font.pixelSize * 1.3

                anchors.left: parent.left
                anchors.leftMargin: 6
                anchors.right: parent.right
                anchors.rightMargin: 4
                color: appointment.modelData.fontColor
                font.bold: true
                font.pixelSize: 18
                lineHeight: lineRoom
                lineHeightMode: Text.FixedHeight
                // What does not fit is left out, whole lines at a time, and the end before the status.
                maximumLineCount: Math.max(1, Math.floor((parent.height - y) / lineRoom))
                text: whole.lineCount > maximumLineCount ? appointment.modelData.shortText : whole.text
                verticalAlignment: Text.AlignTop
                visible: parent.height >= lineRoom
                wrapMode: Text.Wrap
                y: parent.height < lineRoom + 8 ? 0 : 6
            }
            Label {
                id: whole
                font: text.font
                text: appointment.modelData.text
                visible: false
                width: text.width
                wrapMode: text.wrapMode
            }
            SWFSymbol {
                anchors.bottom: parent.bottom
                anchors.margins: 2
                anchors.right: parent.right
                fill: appointment.modelData.fontColor
                height: 20
                source: "iconTogglePraxisTraining"
                visible: appointment.modelData.isSimulator && parent.height >= 28
                width: 20
            }
        }
    }
    Rectangle {
        anchors.fill: parent
        antialiasing: true
        border.color: CalendarColors.selected
        border.width: 3
        color: "transparent"
        visible: skin.hostComponent.isToday
    }
}
