import QtQuick
import Varn.Components
import App.Buttons
import App.Calendar
import App.Design

Skin {
    id: skin
    property DatePickerBox hostComponent
    property alias btnBack: back
    property alias datePickerCalendar: calendar

    implicitHeight: 640 * (Guide.phone ? 1 : 0.75)
    implicitWidth: 580 * (Guide.phone ? 1 : 0.75)

    Rectangle {
        anchors.fill: parent
        color: Theme.color.tileHeaderBackgroundFill
        radius: Guide.phone ? 0 : Guide.controlCorner
    }
    Item {
        height: parent.height / scale
        scale: Guide.phone ? 1 : 0.75
        transformOrigin: Item.TopLeft
        width: parent.width / scale

        IconButton {
            id: back
            accessibleName: Texts.get("Command.Back")
            anchors.left: parent.left
            anchors.leftMargin: Guide.space2
            anchors.top: parent.top
            anchors.topMargin: Guide.space2
            iconSource: "iconScrollBack"
            showBackground: false
        }
        Label {
            id: title
            anchors.left: back.right
            anchors.leftMargin: Guide.space2
            anchors.verticalCenter: back.verticalCenter
            font.bold: true
            font.pixelSize: Guide.titleText
            text: skin.hostComponent.title
        }
        HDividingRule {
            id: rule
            anchors.left: parent.left
            anchors.right: parent.right
            anchors.top: back.bottom
            anchors.topMargin: Guide.space2
        }
        MonthCalendar {
            id: calendar
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.margins: Guide.space3
            anchors.right: parent.right
            anchors.top: rule.bottom
            fadePastDatesAndHideAppointment: skin.hostComponent.fadePastDatesAndHideAppointment
        }
    }
}
