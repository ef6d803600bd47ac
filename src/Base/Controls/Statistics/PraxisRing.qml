import QtQuick
import Varn.Components
import App.Labels
import App.Statistics

/// A ring with its figure inside and the name of the trainer below it.
PushSkin {
    id: skin
    property color ground: "transparent"
    property PraxisStatistic hostComponent
    property color innerColor: Theme.color.percentageInnerBackground
    property alias labelDisplay: label
    property alias percentageDisplay: ring
    property alias percentageText: percentage
    property real ringSize: Guide.phone ? 120 : 84

    cornerRadius: Guide.controlCorner
    implicitHeight: ringSize + label.height + 2 * Guide.space2
    implicitWidth: ringSize + 2 * Guide.space5
    opacity: on.disabled ? 0.7 : 1

    Behavior on ground { ColorAnimation { duration: 100 } }
    Behavior on innerColor { ColorAnimation { duration: 100 } }

    Rectangle {
        anchors.fill: parent
        color: skin.ground
        radius: skin.cornerRadius
    }
    PercentageRing {
        id: ring
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.top: parent.top
        anchors.topMargin: Guide.space2
        height: skin.ringSize
        innerBackgroundColor: skin.innerColor
        width: height
    }
    Label {
        id: percentage
        anchors.centerIn: ring
        font.bold: true
        font.pixelSize: skin.ringSize / 5
    }
    ShrinkingLabel {
        id: label
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.space1
        anchors.left: parent.left
        anchors.right: parent.right
        font.pixelSize: Guide.labelText
        height: 2 * Guide.titleText
        horizontalAlignment: Text.AlignHCenter
        keepsAllWords: true
        maxDisplayedLines: 2
    }
}
