import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Documents
import App.ItemRenderers
import App.Labels

/// The next step as an icon, the title above the state, and at the end whether it is there.
Skin {
    id: skin
    property alias feedbackButton: feedback
    property DocumentRenderer hostComponent
    property alias infoButton: info

    skinStates: "normal hovered down selected downAndSelected disabled"
    implicitHeight: Guide.phone ? 136 : 102
    implicitWidth: Guide.phone ? 540 : 405

    RowBackground {
        down: skin.on.down || skin.on.downAndSelected
        hovered: skin.on.hovered
    }
    SWFSymbol {
        id: icon
        readonly property bool leadsOn: skin.hostComponent.showIconExpand || skin.hostComponent.showIconSign
                                        || skin.hostComponent.isInvoice

        anchors.left: parent.left
        anchors.margins: Guide.phone ? Guide.space5 : Guide.space3
        anchors.top: parent.top
        fill: leadsOn ? Theme.color.themeFill : Theme.color.toolButtonIconFill
        height: Guide.icon
        source: skin.hostComponent.isInvoice ? "iconInvoice" : skin.hostComponent.showIconSign ? "iconSign"
              : skin.hostComponent.showIconExpand ? "iconUpload" : "iconDocuments"
        width: height
    }
    Column {
        id: texts
        anchors.left: icon.right
        anchors.leftMargin: Guide.space4
        anchors.right: marks.left
        anchors.rightMargin: Guide.space2
        anchors.top: icon.top

        ShrinkingLabel {
            color: Theme.color.tileHeaderFontColor
            font.bold: true
            maxDisplayedLines: 2
            text: skin.hostComponent.label
            width: parent.width
        }
        Label {
            anchors.left: parent.left
            color: Theme.color.tileFontColor
            elide: Text.ElideRight
            font.pixelSize: Guide.labelText
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: Guide.captionText - 2
            text: skin.hostComponent.subTitle
            visible: skin.hostComponent.showSubTitle
            // What tells that the document is there reaches up to this line.
            width: parent.width - (feedback.visible ? Math.max(0, feedback.width - marks.width) : 0)
        }
    }
    Row {
        id: marks
        anchors.right: parent.right
        anchors.rightMargin: Guide.space4
        anchors.verticalCenter: icon.verticalCenter
        spacing: Guide.space2

        Badge {
            anchors.verticalCenter: parent.verticalCenter
            label: Texts.get("Documents.New")
            visible: skin.hostComponent.isNew
        }
        InfoButton {
            id: info
            accessibleName: skin.hostComponent.label
            anchors.verticalCenter: parent.verticalCenter
            shown: skin.hostComponent.showInfoButton
        }
    }
    IconButton {
        id: feedback
        accessibleName: skin.hostComponent.label + ", " + label
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.space1
        anchors.right: parent.right
        anchors.rightMargin: Guide.space4
        label: Texts.get("Documents.Available")
        skinClass: "DocumentFeedbackButtonSkin"
    }
}
