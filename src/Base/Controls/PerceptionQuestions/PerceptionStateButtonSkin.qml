import QtQuick
import Varn.Components
import App.Statistics
import App.Trainers

/// A disc with the question's number, and its result at the edge.
Skin {
    id: skin
    property PerceptionStateButton hostComponent
    property alias labelDisplay: label

    skinStates: "disabled up over down selected"
    cornerRadius: width / 2
    implicitHeight: Guide.phone ? 72 : 52
    implicitWidth: implicitHeight

    Rectangle {
        anchors.fill: parent
        border.color: Theme.color.themeFill
        border.width: Guide.strongLine + 1
        color: "transparent"
        radius: width / 2
        visible: skin.on.selected || skin.on.over || skin.on.down
    }
    Rectangle {
        anchors.centerIn: parent
        border.color: Theme.color.tileFontColor
        border.width: skin.hostComponent.result === "correct" ? 0 : Guide.strongLine
        // The labels of right questions and of the one on the screen are too light for white.
        color: skin.hostComponent.result === "correct" || (!skin.hostComponent.result && skin.on.selected)
               ? "#2F2F2F" : "white"
        height: width
        radius: width / 2
        width: Guide.iconPlate

        Label {
            id: label
            anchors.centerIn: parent
            color: skin.hostComponent.color
            font.bold: true
            font.pixelSize: Guide.titleText
        }
    }
    Rectangle {
        anchors.bottom: parent.bottom
        anchors.margins: -4 // the number stays in sight
        anchors.right: parent.right
        color: "white"
        height: width
        radius: width / 2
        visible: skin.hostComponent.result !== ""
        width: mark.width + 4

        ResultMark {
            id: mark
            anchors.centerIn: parent
            result: skin.hostComponent.result
            spoken: ""
        }
    }
}
