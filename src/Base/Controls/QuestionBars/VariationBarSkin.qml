import QtQuick
import Varn.Components
import App.Buttons
import App.QuestionBars

/// With arrows at both sides while the variants are in sight.
QuestionPicture {
    id: skin
    property alias btnNext: btnNext
    property alias btnPrevious: btnPrevious

    IconButton {
        id: btnPrevious
        accessibleName: Texts.get("Access.PreviousVariant")
        anchors.left: parent.left
        anchors.leftMargin: Guide.space2
        anchors.verticalCenter: parent.verticalCenter
        iconSource: "iconScrollBack"
        parent: skin.overlayLayer
        skinClass: "VariantButtonSkin"
    }
    IconButton {
        id: btnNext
        accessibleName: Texts.get("Access.NextVariant")
        anchors.right: parent.right
        anchors.rightMargin: Guide.space2
        anchors.verticalCenter: parent.verticalCenter
        iconSource: "iconScrollForward"
        parent: skin.overlayLayer
        skinClass: "VariantButtonSkin"
    }
}
