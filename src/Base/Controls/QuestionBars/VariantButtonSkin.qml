import QtQuick
import Varn.Components
import App.Buttons

/// A white arrow on a dark disc, which can be read on every picture.
Skin {
    id: skin
    property IconButton hostComponent
    property alias iconMask: icon

    skinStates: "disabled down over up"
    cornerRadius: height / 2
    implicitHeight: Guide.target
    implicitWidth: implicitHeight

    Rectangle {
        anchors.fill: parent
        color: Qt.alpha("black", skin.on.down ? 1 : skin.on.over ? 0.9 : 0.55)
        radius: skin.cornerRadius
    }
    SWFSymbol {
        id: icon
        anchors.centerIn: parent
        fill: "white"
        height: Guide.icon
    }
}
