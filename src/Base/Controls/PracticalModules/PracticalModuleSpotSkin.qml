import QtQuick
import Varn.Components
import App.PracticalModules

/// A ring with its number at the upper right.
Skin {
    id: skin
    property PracticalModuleSpot hostComponent

    implicitHeight: 80
    implicitWidth: 80

    SpotRing {
        anchors.fill: parent
        color: Theme.color.feedbackCorrectFill
        dashed: !skin.hostComponent.isFound
        groundColor: "#1F1F1F"
    }
    Rectangle {
        border.color: "#1F1F1F"
        border.width: Guide.strongLine
        color: skin.hostComponent.isFound ? Theme.color.feedbackCorrectFill : "white"
        height: width
        radius: width / 2
        width: Guide.phone ? 36 : 24
        x: skin.width * 0.82 - width / 2
        y: skin.height * 0.18 - width / 2

        Label {
            anchors.centerIn: parent
            color: "#1F1F1F"
            font.bold: true
            font.pixelSize: Guide.phone ? 22 : 15
            text: skin.hostComponent.number
        }
    }
}
