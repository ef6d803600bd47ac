import QtQuick
import Varn.Components
import App.Buttons
import App.Labels

/// What the skins with an icon beside a label have in common. A disabled button looks like one at rest.
PushSkin {
    id: skin
    property alias border: ground.border
    property alias fill: ground.color
    property IconButton hostComponent
    /// The icon stands behind the label.
    property bool iconAtEnd: false
    property alias iconMask: icon
    /// Icon and label stand together in the middle.
    property bool isRow: false
    property alias labelDisplay: label

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.buttonHeight
    implicitWidth: Math.max(Guide.target, icon.width + Guide.space3 + label.implicitWidth + 2 * Guide.space4)

    Rectangle {
        id: ground
        anchors.fill: parent
        radius: skin.cornerRadius
    }
    Item {
        anchors.centerIn: parent
        height: parent.height
        width: Math.min(parent.width - 2 * Guide.space4,
                        skin.isRow ? icon.width + Guide.space3 + label.implicitWidth : parent.width)

        SWFSymbol {
            id: icon
            anchors.left: skin.iconAtEnd ? undefined : parent.left
            anchors.right: skin.iconAtEnd ? parent.right : undefined
            anchors.verticalCenter: parent.verticalCenter
            height: Guide.icon
            width: height
        }
        ShrinkingLabel {
            id: label
            anchors.left: skin.iconAtEnd ? parent.left : icon.right
            anchors.leftMargin: skin.iconAtEnd ? 0 : Guide.space3
            anchors.right: skin.iconAtEnd ? icon.left : parent.right
            anchors.rightMargin: skin.iconAtEnd ? Guide.space3 : 0
            anchors.verticalCenter: parent.verticalCenter
            font.bold: true
            maxDisplayedLines: 1
        }
    }
}
