import QtQuick
import Varn.Components
import App.ItemRenderers
import App.Labels

/// A bold name on a quiet ground.
Skin {
    property RootNodeItemRenderer hostComponent
    property alias labelDisplay: label

    implicitHeight: Guide.phone ? 68 : 48
    implicitWidth: Guide.phone ? 640 : 480

    RowBackground { color: Theme.color.questionBackgroundFill }
    ShrinkingLabel {
        id: label
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.tileHeaderFontColor
        font.bold: true
        maxDisplayedLines: 2
    }
}
