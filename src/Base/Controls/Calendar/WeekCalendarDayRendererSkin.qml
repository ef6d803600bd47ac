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
            /// Beside others there is no room for whole words, but along it there is.
            readonly property bool isShared: modelData.width < 1
            required property var modelData

            anchors.left: parent?.left
            anchors.leftMargin: modelData.left * skin.width
            antialiasing: true
            // Between it and the next one
            border.color: CalendarColors.free
            border.width: 1
            color: modelData.color
            height: Math.min(modelData.height, skin.height - y)
            width: modelData.width * skin.width
            y: modelData.top

            Label {
                id: text
                readonly property real lineRoom: font.pixelSize * 1.25
                /// Across the lines.
                readonly property real room: appointment.isShared ? parent.width : parent.height

                anchors.centerIn: parent
                color: appointment.modelData.fontColor
                font.bold: true
                font.pixelSize: 18
                height: room
                leftPadding: 6
                lineHeight: lineRoom
                lineHeightMode: Text.FixedHeight
                // What does not fit is left out whole: first the status, which the colour tells, then the end.
                maximumLineCount: Math.max(1, Math.floor(room / lineRoom))
                rightPadding: 4
                rotation: appointment.isShared ? 90 : 0
                spoken: appointment.modelData.times + "\n" + appointment.modelData.status
                text: [whole, times].find(label => label.lineCount <= maximumLineCount)?.text ?? appointment.modelData.begin
                // Letters reach down more than up.
                topPadding: Math.min(6, (room - lineCount * lineRoom) / 3)
                verticalAlignment: Text.AlignTop
                // A time needs some length, too.
                visible: room >= lineRoom && width >= 4 * font.pixelSize
                width: appointment.isShared ? parent.height : parent.width
                wrapMode: Text.Wrap
            }
            Label {
                id: whole
                font: text.font
                text: text.spoken
                visible: false
                width: text.width - text.leftPadding - text.rightPadding
                wrapMode: text.wrapMode
            }
            Label {
                id: times
                font: text.font
                text: appointment.modelData.times
                visible: false
                width: whole.width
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
