import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Labels
import App.QuestionBars

/// The picture of a question, fitted whole, with its variants in a row at the lower edge.
Skin {
    id: skin
    property alias grpImage: grpImage
    property VariationBar hostComponent
    property alias imgAlternative: imgAlternative
    property alias imgQuestion: imgQuestion
    property alias lblVariantIndex: variantIndex
    property alias overlayLayer: overlayLayer
    property alias variantRenderer: variationGroup.itemRenderer
    property alias variationBackground: variationBackground
    property alias variationGroup: variationGroup
    /// It leaves a notice the whole of its room.
    readonly property bool isSmall: width < 200

    skinStates: "normal video:videoStates hovered:hoveredStates videoAndHovered:videoStates,hoveredStates noImageInfo"
    cornerRadius: hostComponent.isFullScreen ? 0 : Guide.controlCorner
    implicitHeight: implicitWidth * 3 / 4
    implicitWidth: Guide.phone ? 412 : 400

    Rectangle {
        anchors.fill: parent
        color: Theme.color.questionBackgroundFill
        radius: skin.cornerRadius
    }
    FailsafeImage {
        id: imgAlternative
        anchors.fill: parent
        radius: skin.cornerRadius
    }
    Item {
        id: grpImage
        anchors.fill: parent
        clip: true

        MultitouchImage { id: imgQuestion }
    }
    Rectangle {
        anchors.centerIn: parent
        color: Qt.alpha("black", 0.55)
        height: 2 * Guide.iconPlate
        radius: height / 2
        visible: skin.on.videoStates
        width: height

        SWFSymbol {
            anchors.centerIn: parent
            fill: "white"
            height: Guide.iconPlate
            source: "iconPlay"
        }
    }
    Card {
        anchors.centerIn: parent
        border.color: Theme.color.buttonBorderFill
        border.width: Guide.line
        height: notice.contentHeight + 2 * Guide.space3
        visible: notice.visible && skin.hostComponent.isNoticeBoxed && !skin.isSmall
        width: notice.contentWidth + 2 * Guide.space4
    }
    ShrinkingLabel {
        id: notice
        anchors.fill: parent
        anchors.margins: skin.isSmall ? Guide.space1 : Guide.cardPadding
        color: Theme.color.tileFontColor
        font.pixelSize: skin.isSmall ? Guide.captionText - 2 : Guide.bodyText
        horizontalAlignment: Text.AlignHCenter
        text: Texts.get(skin.hostComponent.hasFailed ? "Picture.Failed" : "Question.NoPicture")
        visible: skin.on.noImageInfo || skin.hostComponent.hasFailed
    }
    Rectangle {
        id: variantIndex
        property alias text: number.text
        anchors.left: parent.left
        anchors.margins: Guide.space2
        anchors.top: parent.top
        color: Qt.alpha("black", 0.55)
        height: number.height + Guide.space1
        radius: Guide.markCorner
        width: number.width + Guide.space4

        Label {
            id: number
            anchors.centerIn: parent
            color: "white"
            font.pixelSize: Guide.labelText
        }
    }
    // Rounds off the picture, which can be dragged below it.
    Item {
        anchors.fill: parent
        clip: true
        visible: skin.cornerRadius > 0
        z: 1

        Rectangle {
            anchors.fill: parent
            anchors.margins: -border.width
            border.color: Theme.color.tileHeaderBackgroundFill
            border.width: skin.cornerRadius
            color: "transparent"
            radius: 2 * skin.cornerRadius
        }
    }
    Item {
        id: overlayLayer
        anchors.fill: parent
        enabled: skin.on.hoveredStates
        opacity: enabled ? 1 : 0
        visible: opacity > 0

        Behavior on opacity { NumberAnimation { duration: overlayLayer.enabled ? 180 : 120; easing.type: Easing.OutCubic } }

        // Taps between the variants are none on the picture.
        MouseArea {
            id: variationBackground
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.right: parent.right
            height: variationGroup.height + 2 * Guide.space2

            Rectangle {
                anchors.fill: parent
                color: Qt.alpha("black", 0.4)
            }
            DataGroup {
                id: variationGroup
                anchors.centerIn: parent
                height: Guide.target
                itemRenderer: "VariationItemRenderer"
                layout: ListLayout {
                    gap: Guide.targetGap
                    horizontal: true
                }
                scale: Math.min(1, (parent.width - 2 * Guide.space2) / width) // some questions have many
                width: implicitWidth
            }
        }
    }
}
