import QtQuick
import Varn.Components
import App.Buttons

/// A command of an exam as a symbol. It stays as it is under the finger.
Skin {
    id: skin
    property alias border: frame.color
    property alias fill: face.color
    property IconButton hostComponent
    property alias iconMask: icon
    property alias ink: icon.fill

    skinStates: "disabled down over up"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.commandHeight
    implicitWidth: Guide.commandHeight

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
    SWFSymbol {
        id: icon
        anchors.centerIn: parent
        fill: Theme.color.tileDarkFontColor
        height: Guide.commandIcon
        width: height
    }
}
