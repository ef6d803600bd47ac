import QtQuick
import Varn.Components
import App.ItemRenderers
import App.Labels

/// The question's number, its text and an arrow.
Skin {
    id: skin
    property QuestionSearchItemRenderer hostComponent
    property alias labelDisplay: question
    property alias officialQuestionNumberDisplay: number

    skinStates: "normal hovered down"
    implicitHeight: Guide.phone ? 88 : 56
    implicitWidth: Guide.phone ? 960 : 794

    RowBackground {
        color: skin.on.down ? Theme.color.toolButtonBackgroundFill
             : skin.on.hovered ? Theme.color.questionBackgroundFill : Theme.color.tileHeaderBackgroundFill
    }
    ShrinkingLabel {
        id: number
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.verticalCenter: parent.verticalCenter
        font.bold: true
        font.pixelSize: Guide.phone ? Guide.labelText : Guide.bodyText
        maxDisplayedLines: 1
        width: Guide.phone ? 128 : 92
    }
    ShrinkingLabel {
        id: question
        anchors.left: number.right
        anchors.leftMargin: Guide.space3
        anchors.right: arrow.left
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        maxDisplayedLines: 2
    }
    SWFSymbol {
        id: arrow
        anchors.right: parent.right
        anchors.rightMargin: Guide.space5
        anchors.verticalCenter: parent.verticalCenter
        fill: skin.on.normal ? Theme.color.themeFill : Theme.color.themeFill_Over
        height: Guide.menuIcon
        source: "symbolArrow"
        width: height
    }
}
