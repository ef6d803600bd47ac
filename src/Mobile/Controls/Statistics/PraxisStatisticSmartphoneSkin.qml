import QtQuick
import Varn.Components
import App.Statistics

/// The name of the trainer with its figure, and a bar below them.
PushSkin {
    id: skin
    property PraxisStatistic hostComponent
    property alias labelDisplay: figure.caption
    property alias percentageDisplay: figure.bar
    property alias percentageText: figure.figure

    cornerRadius: Guide.controlCorner
    implicitHeight: figure.height + 2 * Guide.space2
    implicitWidth: figure.implicitWidth + 2 * Guide.space3

    Rectangle {
        anchors.fill: parent
        color: Theme.color.questionBackgroundFill
        radius: skin.cornerRadius
    }
    StatisticFigure {
        id: figure
        anchors.left: parent.left
        anchors.margins: Guide.space3
        anchors.right: parent.right
        anchors.verticalCenter: parent.verticalCenter
    }
}
