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
    readonly property int classColumnWidth: columns?.classColumnWidth ?? 95
    /// The list around the row; a row alone has none.
    readonly property ExamState columns: renderer?.columns ?? null
    /// The height of what stands between them.
    property real contentHeight: 0
    readonly property int dateColumnWidth: columns?.dateColumnWidth ?? 95
    property real dateWidth: 0
    readonly property int errorPointColumnWidth: columns?.errorPointColumnWidth ?? 95
    readonly property int lineSize: Guide.phone ? 28 : 16
    property ExamStateItemRenderer renderer
    readonly property int resultColumnWidth: columns?.resultColumnWidth ?? 95
    readonly property int typeColumnWidth: columns?.typeColumnWidth ?? 95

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
            maxDisplayedLines: 1
            text: skin.renderer?.date ?? ""
            width: parent.width
        }
        ShrinkingLabel {
            color: Theme.color.tileFontColor
            font.pixelSize: Guide.labelText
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
