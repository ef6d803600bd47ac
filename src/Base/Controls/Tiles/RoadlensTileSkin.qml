import QtQuick
import Varn.Components
import App.Design
import App.Labels
import App.Menus
import App.Statistics

/// A large tile whose ring and counts tell how the trainer's exams went.
TrainingTileSkin {
    id: skin
    property alias lblNeverPassed: never.value
    property alias lblPassedOnce: once.value
    property alias lblPassedTwice: twice.value
    property alias lblProgress: progress
    property alias progressRing: ring

    panel: exams

    component Count: Item {
        property alias name: name.text
        property alias value: value

        implicitHeight: Guide.phone ? 32 : 28
        width: parent ? parent.width : 0

        ShrinkingLabel {
            id: name
            anchors.left: parent.left
            anchors.right: value.left
            anchors.rightMargin: Guide.space2
            anchors.verticalCenter: parent.verticalCenter
            color: Theme.color.tileFontColor
            font.pixelSize: Guide.labelText
            maxDisplayedLines: 1
        }
        Label {
            id: value
            anchors.right: parent.right
            anchors.verticalCenter: parent.verticalCenter
            color: Theme.color.tileHeaderFontColor
            font.bold: true
        }
    }

    Item {
        id: exams
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.cardPadding
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: skin.decoImage.left
        anchors.rightMargin: Guide.phone ? Guide.space4 : Guide.space5
        height: ring.height
        visible: (skin.hostComponent as RoadlensTile)?.hasFigures ?? false

        PercentageRing {
            id: ring
            anchors.left: parent.left
            gray: skin.dimmed
            height: Guide.phone ? 104 : 96
            width: height
        }
        Label {
            id: progress
            anchors.centerIn: ring
            font.bold: true
            font.pixelSize: ring.height / 5
        }
        Column {
            anchors.left: ring.right
            anchors.leftMargin: Guide.space3
            anchors.right: parent.right
            anchors.verticalCenter: ring.verticalCenter

            Count {
                id: twice
                name: Texts.get("Roadlens.PassedTwice")
            }
            Count {
                id: once
                name: Texts.get("Roadlens.PassedOnce")
            }
            Count {
                id: never
                name: Texts.get("Roadlens.NeverPassed")
            }
        }
    }
}
