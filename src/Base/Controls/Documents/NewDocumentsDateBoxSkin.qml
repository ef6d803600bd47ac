import QtQuick
import Varn.Components
import App.Buttons
import App.Calendar
import App.Design
import App.Documents
import App.Labels

/// The calendar, beside it the question, the chosen day and the answers.
Skin {
    id: skin
    property alias btnClose: skip
    property alias btnSent: confirm
    property alias dateCalendar: calendar
    property NewDocumentsDateBox hostComponent

    implicitHeight: 640
    implicitWidth: 960

    PhoneSized {
        host: skin.hostComponent

        Item {
            id: days
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.margins: Guide.phone ? Guide.margin : 0
            anchors.top: parent.top
            width: (Guide.phone ? 1 : 0.75) * 540

            MonthCalendar {
                id: calendar
                choosesDate: true
                height: parent.height / scale
                ignoreMonthLimitation: false
                scale: Guide.phone ? 1 : 0.75
                showYearSelection: false
                transformOrigin: Item.TopLeft
                width: parent.width / scale
            }
        }
        Column {
            anchors.left: days.right
            anchors.leftMargin: Guide.space6
            anchors.right: parent.right
            anchors.rightMargin: days.anchors.margins
            anchors.top: days.top
            spacing: Guide.space3

            ShrinkingLabel {
                color: Theme.color.tileHeaderFontColor
                font.bold: true
                font.pixelSize: Guide.titleText
                maxDisplayedLines: 4
                text: skin.hostComponent.title
                width: parent.width
            }
            Label {
                color: Theme.color.tileFontColor
                font.pixelSize: Guide.labelText
                text: skin.hostComponent.subtext
                width: parent.width
                wrapMode: Text.Wrap
            }
        }
        Column {
            anchors.bottom: days.bottom
            anchors.left: days.right
            anchors.leftMargin: Guide.space6
            anchors.right: parent.right
            anchors.rightMargin: days.anchors.margins
            spacing: Guide.space3

            QuietBox {
                height: chosen.height + 2 * Guide.space3
                width: parent.width

                Column {
                    id: chosen
                    anchors.centerIn: parent

                    Label {
                        anchors.horizontalCenter: parent.horizontalCenter
                        color: Theme.color.tileFontColor
                        font.pixelSize: Guide.labelText
                        text: skin.hostComponent.weekdayText
                    }
                    Label {
                        anchors.horizontalCenter: parent.horizontalCenter
                        color: Theme.color.themeFontColor
                        font.bold: true
                        font.pixelSize: Guide.titleText
                        text: skin.hostComponent.dateText
                    }
                }
            }
            TouchButton {
                id: confirm
                label: Texts.get("Command.Save")
                skinClass: "MainButtonSkin"
                width: parent.width
            }
            TouchButton {
                id: skip
                label: skin.hostComponent.skipLabel || Texts.get("Documents.Skip")
                width: parent.width
            }
        }
    }
}
