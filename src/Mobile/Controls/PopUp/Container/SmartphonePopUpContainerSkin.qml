import QtQuick
import Varn.Components
import App.Design
import App.PopUps

/// The whole screen, with a title row.
PopUpFrame {
    id: skin
    property alias closeButton: bar.closeButton
    property alias contentGroup: content.contentGroup
    property SmartphonePopUpContainer hostComponent
    property alias iconDisplay: bar.iconDisplay
    property alias scroller: content
    property alias titleDisplay: bar.titleDisplay

    implicitHeight: bar.height + content.contentGroup.implicitHeight
    implicitWidth: bar.implicitWidth + content.contentGroup.implicitWidth + 2 * Guide.margin

    Rectangle {
        anchors.fill: parent
        color: Theme.color.tileHeaderBackgroundFill
    }
    PopUpTitleBar {
        id: bar
        anchors.left: parent.left
        anchors.right: parent.right
    }
    PopUpContent {
        id: content
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: bar.bottom
        sideMargin: Guide.margin
    }
    HDividingRule {
        anchors.top: bar.bottom
        width: parent.width
    }
}
