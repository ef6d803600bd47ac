import QtQuick
import Varn.Components
import App.BookPages
import App.ItemRenderers
import App.Labels

/// The preview as a sheet of paper, and the page's name.
Skin {
    id: skin
    property BookPagePreviewItemRenderer hostComponent
    property alias imageDisplay: preview
    property alias labelDisplay: label

    skinStates: "normal hovered down"
    implicitHeight: sheet.height + 2 * Guide.space3
    implicitWidth: sheet.width + label.implicitWidth + 3 * Guide.space4

    RowBackground {
        down: skin.on.down
        hovered: skin.on.hovered
    }
    Rectangle {
        id: sheet
        anchors.left: parent.left
        anchors.leftMargin: Guide.space4
        anchors.verticalCenter: parent.verticalCenter
        antialiasing: true
        border.color: skin.on.normal ? Theme.color.buttonBorderFill : Theme.color.themeFill
        border.width: Guide.line
        color: Theme.color.questionBackgroundFill
        height: Guide.phone ? 128 : 92
        width: Guide.phone ? 96 : 68

        FailsafeImage {
            id: preview
            anchors.fill: parent
            anchors.margins: Guide.line
        }
    }
    ShrinkingLabel {
        id: label
        anchors.left: sheet.right
        anchors.leftMargin: Guide.space4
        anchors.right: parent.right
        anchors.rightMargin: Guide.space4
        anchors.verticalCenter: parent.verticalCenter
        color: skin.on.normal ? Theme.color.tileDarkFontColor : Theme.color.tileHeaderFontColor
        maxDisplayedLines: 2
    }
}
