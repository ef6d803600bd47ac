import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.PopUps

/// A box around its element.
PopUpFrame {
    id: skin
    property alias closeButton: close
    property alias contentGroup: content.contentGroup
    property AlertPopUpContainer hostComponent
    property alias scroller: content

    opacity: on.closedGroup ? 0 : 1
    implicitHeight: content.anchors.topMargin + content.contentGroup.implicitHeight + Guide.boxPadding
    implicitWidth: content.contentGroup.implicitWidth + 2 * Guide.boxPadding

    Card {
        anchors.fill: parent
        raised: true
    }
    PopUpContent {
        id: content
        anchors.fill: parent
        anchors.leftMargin: Guide.boxPadding - sideMargin
        anchors.margins: Guide.boxPadding
        anchors.rightMargin: Guide.boxPadding - sideMargin
        anchors.topMargin: close.shown ? close.height + 2 * Guide.space2 : Guide.boxPadding
    }
    IconButton {
        id: close
        anchors.margins: Guide.space2
        anchors.right: parent.right
        anchors.top: parent.top
        skinClass: "AlertCloseButtonSkin"
    }
}
