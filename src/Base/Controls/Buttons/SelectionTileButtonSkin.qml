import QtQuick
import Varn.Components
import App.Buttons
import App.Labels

/// A white tile: the icon on its plate or the picture above, title and line below, the arrow at the end.
PushSkin {
    id: skin
    property alias decoImage: picture
    property SelectionTileButton hostComponent
    property alias labelDisplay: label

    cornerRadius: Guide.cardCorner
    implicitHeight: Guide.phone ? 320 : 220
    implicitWidth: Guide.phone ? 400 : 300
    opacity: on.disabled ? 0.7 : 1

    Item {
        id: scaleGroup
        anchors.fill: parent
        scale: skin.on.down ? 0.98 : 1

        Behavior on scale { NumberAnimation { duration: 100; easing.type: Easing.OutQuad } }

        Rectangle {
            anchors.fill: parent
            border.color: Theme.color.buttonBorderFill
            border.width: Guide.line
            color: Theme.color.tileHeaderBackgroundFill
            radius: skin.cornerRadius
        }
        FailsafeImage {
            id: picture
            anchors.bottom: titleGroup.top
            anchors.left: parent.left
            anchors.margins: Guide.cardPadding
            anchors.right: parent.right
            anchors.top: parent.top
            crop: true
            radius: Guide.controlCorner
            visible: false
        }
        Rectangle {
            id: iconBackground
            anchors.centerIn: picture
            color: skin.on.disabled ? Theme.gray.themeFill : Theme.color.themeFill
            height: width
            radius: Guide.controlCorner
            visible: !skin.hostComponent.selectionTilePictureMode && iconMask.source !== ""
            width: Guide.phone ? 120 : 88

            SWFSymbol {
                id: iconMask
                anchors.centerIn: parent
                fill: Theme.color.themeIconFill
                height: parent.height * 0.7
                opacity: skin.on.down ? 0.95 : 1
                source: skin.hostComponent.selectionTileIconSource
                width: height
            }
        }
        Column {
            id: titleGroup
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.margins: Guide.cardPadding
            anchors.right: arrow.left

            ShrinkingLabel {
                id: label
                color: Theme.color.tileHeaderFontColor
                font.bold: true
                font.pixelSize: Guide.titleText
                maxDisplayedLines: 2
                width: parent.width
            }
            ShrinkingLabel {
                color: Theme.color.tileFontColor
                font.pixelSize: Guide.labelText
                maxDisplayedLines: 2
                text: skin.hostComponent.selectionTileSubLabel
                visible: text !== ""
                width: parent.width
            }
        }
        SWFSymbol {
            id: arrow
            anchors.right: parent.right
            anchors.rightMargin: Guide.cardPadding
            anchors.verticalCenter: titleGroup.verticalCenter
            fill: skin.on.disabled ? Theme.gray.themeFill : Theme.color.themeFill
            height: Guide.icon
            source: "iconForward"
            width: height
        }
    }
    Rectangle {
        id: hoverBorder
        anchors.fill: parent
        border.color: Theme.color.themeFill
        border.width: 3
        color: "transparent"
        opacity: skin.on.over || skin.on.down ? 1 : 0
        radius: skin.cornerRadius

        Behavior on opacity { NumberAnimation { duration: 100; easing.type: Easing.OutQuad } }
    }
}
