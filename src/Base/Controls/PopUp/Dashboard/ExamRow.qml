import QtQuick
import Varn.Components
import App.Buttons
import App.Dashboard
import App.ItemRenderers
import App.Labels

/// The ends of an exam's row: when it was, and the button that opens it again.
Skin {
    id: skin
    property alias btnReview: review
    /// The height of what stands between them.
    property real contentHeight: 0
    property real dateWidth: 0
    readonly property int lineSize: Guide.phone ? 28 : 16
    property ExamStateItemRenderer renderer

    skinStates: "online offline"
    implicitHeight: Math.max(Guide.phone ? 84 : 54, contentHeight + 2 * Guide.space1)
    implicitWidth: Guide.phone ? 936 : 592

    RowBackground {}
    Column {
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.verticalCenter: parent.verticalCenter
        width: skin.dateWidth - Guide.cardPadding

        ShrinkingLabel {
            font.pixelSize: Guide.bodyText
            lineHeight: Texts.lineHeight
            maxDisplayedLines: 1
            text: skin.renderer?.date ?? ""
            width: parent.width
        }
        ShrinkingLabel {
            color: Theme.color.tileFontColor
            font.pixelSize: Guide.labelText
            lineHeight: Texts.lineHeight
            maxDisplayedLines: 1
            text: skin.renderer?.time ?? ""
            width: parent.width
        }
    }
    IconButton {
        id: review
        accessibleName: Texts.get("Command.ShowExam") + ", " + (skin.renderer?.date ?? "")
        anchors.right: parent.right
        anchors.rightMargin: Guide.space1
        anchors.verticalCenter: parent.verticalCenter
        height: Guide.target
        iconSource: "iconEyeOpen"
        shown: skin.on.online
        skinClass: "TopicStatisticButtonSmartphoneSkin"
        width: Guide.target
    }
}
