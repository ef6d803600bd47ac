import QtQuick
import Varn.Components

/// What an aid shows above the tool bar.
Rectangle {
    anchors.bottom: parent.top
    anchors.bottomMargin: Guide.phone ? Guide.space2 : Guide.space3
    border.color: Theme.color.buttonBorderFill
    border.width: Guide.line
    color: Theme.color.tileHeaderBackgroundFill
    height: width * 3 / 4
    radius: Guide.controlCorner
    width: parent.width

    // What lies below is out of reach.
    MouseArea { anchors.fill: parent }
}
