import QtQuick
import Varn.Components
import App.Calendar

Skin {
    id: skin
    property WeekCalendarDayTitleRenderer hostComponent

    implicitHeight: 60
    implicitWidth: 120

    Rectangle {
        anchors.fill: parent
        color: CalendarColors.today
        visible: skin.hostComponent.isToday

        Rectangle {
            anchors.left: parent.left
            anchors.right: parent.right
            color: CalendarColors.selected
            height: 4
        }
    }
    Row {
        anchors.centerIn: parent
        anchors.verticalCenterOffset: skin.hostComponent.hasExam ? -9 : 0
        spacing: Guide.space2

        Label {
            anchors.baseline: number.baseline
            color: skin.hostComponent.textColor
            font.pixelSize: 22
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: 14
            text: skin.hostComponent.weekday
            width: Math.min(implicitWidth, skin.width - number.width - 2 * Guide.space2)
        }
        Label {
            id: number
            color: skin.hostComponent.textColor
            font.bold: true
            font.pixelSize: 26
            text: skin.hostComponent.numberText
        }
    }
    Label {
        id: lblExam
        anchors.bottom: parent.bottom
        anchors.bottomMargin: 2
        anchors.left: parent.left
        anchors.leftMargin: Guide.space1
        anchors.right: parent.right
        anchors.rightMargin: Guide.space1
        color: Theme.color.tileHeaderFontColor
        elide: Text.ElideRight
        font.bold: true
        font.pixelSize: 18
        fontSizeMode: Text.HorizontalFit
        horizontalAlignment: Text.AlignHCenter
        minimumPixelSize: 14
        text: skin.hostComponent.examText
        visible: skin.hostComponent.hasExam
    }
}
