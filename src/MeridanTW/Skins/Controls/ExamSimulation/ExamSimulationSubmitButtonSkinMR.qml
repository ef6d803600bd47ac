import QtQuick
import Varn.Components
import App.Buttons

/// Hands in the exam: the symbol before the label, on a light tint.
Skin {
    id: skin
    property CustomIconButton hostComponent
    property alias iconMask: icon
    property alias labelDisplay: label

    skinStates: "disabled down over up"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.buttonHeight
    implicitWidth: grpDisplay.width + 2 * Guide.space3

    Rectangle {
        anchors.fill: parent
        color: Theme.color.themeFill
        radius: skin.cornerRadius
    }
    Rectangle {
        anchors.fill: parent
        anchors.margins: Guide.strongLine
        color: Theme.color.tileHeaderBackgroundFill
        radius: skin.cornerRadius - Guide.strongLine
    }
    Rectangle {
        anchors.fill: parent
        anchors.margins: Guide.strongLine
        color: Qt.alpha(Theme.color.themeBackgroundFill, skin.on.down ? 0.5 : skin.on.over ? 0.35 : 0.2)
        radius: skin.cornerRadius - Guide.strongLine
    }
    Row {
        id: grpDisplay
        anchors.centerIn: parent
        spacing: Guide.space2

        SWFSymbol {
            id: icon
            anchors.verticalCenter: parent.verticalCenter
            fill: Theme.color.themeFill
            height: Guide.icon
            width: height
        }
        Label {
            id: label
            anchors.verticalCenter: parent.verticalCenter
            color: Theme.color.tileDarkFontColor
            font.bold: true
        }
    }
}
