import QtQuick
import Varn.Components
import App.ItemRenderers
import App.Labels

/// A bold name on a quiet ground.
Skin {
    default property alias controls: controls.data
    property NodeDataItemRenderer hostComponent
    property alias labelDisplay: label

    implicitHeight: Math.max(Guide.phone ? 68 : 48, label.implicitHeight + 2 * Guide.space1)
    implicitWidth: Guide.phone ? 640 : 480

    RowBackground { color: Theme.color.questionBackgroundFill }
    ShrinkingLabel {
        id: label
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: controls.left
        anchors.rightMargin: controls.width > 0 ? Guide.space3 : 0
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.tileHeaderFontColor
        font.bold: true
        maxDisplayedLines: 2
    }
    Row {
        id: controls
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        anchors.verticalCenter: parent.verticalCenter
    }
}
