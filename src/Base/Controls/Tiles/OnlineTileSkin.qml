import QtQuick
import Varn.Components
import App.Labels
import App.Menus

/// The title above the number of questions that are left, and what to do about it.
TileCard {
    id: skin
    property TileBase hostComponent
    property alias lblQuestionsLeft: questionsLeft

    dimmed: hostComponent.dimmed
    implicitHeight: Guide.phone ? 203 : 136
    implicitWidth: Guide.phone ? 225 : 241

    TileTitle {
        id: title
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        height: Guide.phone ? 52 : 48
        highlighted: skin.on.active
        label: Texts.get(skin.hostComponent.titleKey)
        maxDisplayLines: 1
    }
    ShrinkingLabel {
        id: questionsLeft
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        anchors.top: title.bottom
        color: skin.colors.themeFontColor
        font.bold: true
        font.pixelSize: Guide.labelText
        height: Guide.phone ? 52 : 24
        keepsAllWords: true
        lineHeight: Guide.phone ? 0.88 : 1
        maxDisplayedLines: Guide.phone ? 2 : 1
    }
    TileInfo {
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.space3
        anchors.left: questionsLeft.left
        anchors.right: parent.right
        anchors.rightMargin: skin.endPadding
        anchors.top: questionsLeft.bottom
        color: skin.colors.tileFontColor
        font.pixelSize: Guide.phone ? Guide.captionText : Guide.labelText
        lineHeight: Guide.phone ? 0.88 : 1
        text: skin.hostComponent.info
    }
}
