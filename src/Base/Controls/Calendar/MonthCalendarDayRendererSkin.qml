import QtQuick
import Varn.Components
import App.Calendar

/// The number a little above the middle, the mark of an appointment below it. Six rows share the height.
Skin {
    id: skin
    property MonthCalendarDayRenderer hostComponent
    property alias labelDisplay: number

    implicitHeight: hostComponent.parent ? hostComponent.parent.height / 6 : Guide.target
    implicitWidth: Guide.target

    Rectangle {
        anchors.fill: parent
        color: skin.hostComponent.isToday ? CalendarColors.today
             : skin.hostComponent.isShaded ? CalendarColors.shaded : CalendarColors.free
    }
    Rectangle {
        readonly property real inset: skin.hostComponent.isToday ? 0.075 : 0
        anchors.centerIn: parent
        color: CalendarColors.selected
        height: parent.height * (1 - 2 * inset)
        visible: skin.hostComponent.isSelectedDay
        width: parent.width * (1 - 2 * inset)
    }
    Rectangle {
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        antialiasing: true
        color: CalendarColors.divider
        height: 1
    }
    Rectangle {
        anchors.bottom: parent.bottom
        anchors.right: parent.right
        anchors.top: parent.top
        antialiasing: true
        color: CalendarColors.divider
        width: 1
    }
    Rectangle {
        anchors.fill: parent
        antialiasing: true
        border.color: CalendarColors.confirmed
        border.width: 0.075 * width
        color: "transparent"
        visible: skin.hostComponent.hasExam
    }
    Label {
        id: number
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.verticalCenter: parent.verticalCenter
        anchors.verticalCenterOffset: -0.08 * parent.height
        color: skin.hostComponent.fontColor
        font.bold: skin.hostComponent.isSelectedDay || skin.hostComponent.isToday
        font.pixelSize: 26
    }
    Rectangle {
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.top: parent.top
        anchors.topMargin: 0.75 * parent.height
        antialiasing: true
        border.color: "white"
        border.width: skin.hostComponent.isSelectedDay ? 1 : 0
        color: skin.hostComponent.statusColor
        height: width
        visible: color.a > 0
        width: Math.min(parent.width, parent.height) / 6
    }
}
