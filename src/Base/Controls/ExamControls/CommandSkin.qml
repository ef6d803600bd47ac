import QtQuick
import Varn.Components
import App.Buttons
import App.Labels

/// A command of an exam in words. It stays as it is under the pointer and the finger.
Skin {
    id: skin
    property alias border: frame.color
    property alias fill: face.color
    property TouchButton hostComponent
    property alias ink: label.color
    property alias labelDisplay: label

    skinStates: "selected disabled down over up"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.commandHeight
    implicitWidth: Guide.phone ? 240 : 150

    Rectangle {
        id: frame
        anchors.fill: parent
        color: Theme.color.commandBorderFill
        radius: skin.cornerRadius
    }
    Rectangle {
        id: face
        anchors.fill: parent
        anchors.margins: Guide.line
        color: Theme.color.commandFill
        radius: skin.cornerRadius - Guide.line
    }
    ShrinkingLabel {
        id: label
        anchors.fill: parent
        anchors.margins: Guide.space2
        color: Theme.color.tileDarkFontColor
        font.bold: true
        font.pixelSize: Guide.bodyText
        horizontalAlignment: Text.AlignHCenter
        maxDisplayedLines: 2
        verticalAlignment: Text.AlignVCenter
    }
}
