import QtQuick
import Varn.Components
import App.Design
import App.ItemRenderers
import App.Labels

/// The term and its translation side by side.
Skin {
    id: skin
    property TermTranslationItemRenderer hostComponent
    property alias labelDisplay: term

    implicitHeight: Guide.target
    implicitWidth: 376

    ShrinkingLabel {
        id: term
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.top: parent.top
        font.bold: true
        font.pixelSize: Guide.labelText
        verticalAlignment: Text.AlignVCenter
        width: (parent.width - Guide.space3) / 2
    }
    ShrinkingLabel {
        anchors.bottom: parent.bottom
        anchors.left: term.right
        anchors.leftMargin: Guide.space3
        anchors.right: parent.right
        anchors.top: parent.top
        font.pixelSize: Guide.labelText
        text: skin.hostComponent.translation
        verticalAlignment: Text.AlignVCenter
    }
    HDividingRule {
        anchors.bottom: parent.bottom
        width: parent.width
    }
}
