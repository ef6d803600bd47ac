import QtQuick
import Varn.Components
import App.Design
import App.PopUps

/// A box with a title row.
PopUpFrame {
    id: skin
    property alias closeButton: bar.closeButton
    property alias contentGroup: content.contentGroup
    property DynamicTitleWindow hostComponent
    property alias iconDisplay: bar.iconDisplay
    property alias scroller: content
    property alias titleDisplay: bar.titleDisplay
    property alias titleInfoDisplay: bar.titleInfoDisplay

    implicitHeight: bar.height + content.contentGroup.implicitHeight + Guide.cardPadding
    implicitWidth: content.contentGroup.implicitWidth + 2 * Guide.cardPadding

    Card {
        id: card
        anchors.fill: parent
        flat: skin.hostComponent?.y === 0 // from edge to edge
        raised: true
    }
    PopUpTitleBar {
        id: bar
        anchors.left: parent.left
        anchors.right: parent.right
    }
    PopUpContent {
        id: content
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.cardPadding
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: bar.bottom
        sideMargin: Guide.cardPadding
    }
    HDividingRule {
        anchors.top: bar.bottom
        visible: card.flat
        width: parent.width
    }
}
