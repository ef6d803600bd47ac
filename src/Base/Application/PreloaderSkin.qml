import QtQuick
import Varn.Components
import App.Program

/// Drawn for a stage of 2048×1536, like its pictures, and scaled to the one that there is.
Skin {
    id: skin
    property Preloader hostComponent
    readonly property real stageScale: Math.min(width / 2048, height / 1536)

    implicitHeight: 1536
    implicitWidth: 2048

    component Picture: Image {
        property string name
        property real stageScale: 1
        fillMode: Image.PreserveAspectFit
        height: implicitHeight * stageScale
        source: name ? "qrc:/splash/" + name + ".svg" : ""
        visible: name
        width: implicitWidth * stageScale
    }

    Image {
        anchors.fill: parent
        source: skin.hostComponent ? "qrc:/splash/" + skin.hostComponent.background + ".svg" : ""
    }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 34 * skin.stageScale
        y: Math.round((parent.height - height) * 0.45)

        Picture { name: skin.hostComponent?.icon ?? ""; stageScale: skin.stageScale }
        Picture { name: skin.hostComponent?.logo ?? ""; stageScale: skin.stageScale }
    }
    Item {
        id: progress
        readonly property real percentage: skin.hostComponent?.percentage ?? 0

        anchors.horizontalCenter: parent.horizontalCenter
        height: 150
        scale: skin.stageScale
        transformOrigin: Item.Top
        width: 604
        y: Math.round((parent.height - height * scale) * 0.8)

        Rectangle {
            color: skin.hostComponent?.furtherTraining ? "#315409" : "#0B306B"
            height: 14
            radius: 3.5
            width: parent.width
        }
        Item {
            clip: true
            height: 10
            width: 6 * progress.percentage
            x: 2
            y: 2

            Rectangle {
                height: parent.height
                width: 600

                gradient: Gradient {
                    orientation: Gradient.Horizontal

                    GradientStop { color: "#74B9FF"; position: 0 }
                    GradientStop { color: "#C2FF44"; position: 1 }
                }
            }
        }
        Image {
            source: "qrc:/splash/progressDot.svg"
            x: 6 * progress.percentage - 22
            y: -20
        }
        Text {
            anchors.horizontalCenter: parent.horizontalCenter
            color: "white"
            font.family: "Noto Sans"
            font.pixelSize: 80
            opacity: 0.8
            text: Math.floor(progress.percentage) + "%"
            y: 29
        }
    }
}
