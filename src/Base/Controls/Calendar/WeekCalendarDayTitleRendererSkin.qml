import QtQuick
import Varn.Components
import App.Calendar

Skin {
    id: skin
    property WeekCalendarDayTitleRenderer hostComponent

    implicitHeight: skin.hostComponent.hasExam ? day.height + lblExam.height + Guide.space1 : day.height
    implicitWidth: 120

    Rectangle {
        // Down to the times, also where another day has an exam.
        height: Math.max(parent.height, skin.hostComponent.parent?.height ?? 0)
        width: parent.width
        color: CalendarColors.today
        visible: skin.hostComponent.isToday

        Rectangle {
            anchors.left: parent.left
            anchors.right: parent.right
            color: CalendarColors.selected
            height: 4
        }
    }
    Item {
        id: day
        height: 60
        width: parent.width

        Row {
            anchors.centerIn: parent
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
    }
    Label {
        id: lblExam
        anchors.left: parent.left
        anchors.leftMargin: Guide.space1
        anchors.right: parent.right
        anchors.rightMargin: Guide.space1
        anchors.top: day.bottom
        anchors.topMargin: -Guide.space1
        color: Theme.color.tileHeaderFontColor
        elide: Text.ElideRight
        font.pixelSize: 20
        horizontalAlignment: Text.AlignHCenter
        maximumLineCount: 3 // it ends with the class
        text: skin.hostComponent.examText
        visible: skin.hostComponent.hasExam
        wrapMode: Text.Wrap
    }
}
