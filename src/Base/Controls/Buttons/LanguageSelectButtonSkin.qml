import QtQuick
import Varn.Components
import App.Buttons

/// A picture without a label, which can be chosen.
Skin {
    id: skin
    property IconButton hostComponent
    property alias iconMask: icon

    skinStates: "disabled selected down over up"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: Guide.target

    Rectangle {
        anchors.fill: parent
        color: skin.on.selected ? "#16397B" : skin.on.over ? "#DCE6EC" : "transparent"
        radius: skin.cornerRadius
    }
    Rectangle {
        anchors.fill: parent
        anchors.margins: Guide.strongLine
        color: "white"
        radius: skin.cornerRadius - Guide.strongLine
    }
    SWFSymbol {
        id: icon
        anchors.centerIn: parent
        fill: Theme.color.themeFill
        height: Guide.icon
        width: height
    }
}
