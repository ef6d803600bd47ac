import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Labels

/// A button in a corner of the picture and the text that it opens beside it.
Skin {
    id: skin
    property alias btnClose: close
    property alias btnInfo: info
    /// At the end of the lower edge; else at the start of the upper one.
    property bool atEnd: false
    property alias label: text

    skinStates: "normal selected"
    implicitHeight: Math.max(info.height, panel.visible ? panel.height : 0)
    implicitWidth: 800

    IconButton {
        id: info
        anchors.bottom: skin.atEnd ? parent.bottom : undefined
        anchors.left: skin.atEnd ? undefined : parent.left
        anchors.right: skin.atEnd ? parent.right : undefined
        anchors.top: skin.atEnd ? undefined : parent.top
        height: 72
        width: 72
    }
    Card {
        id: panel
        anchors.bottom: skin.atEnd ? parent.bottom : undefined
        anchors.left: skin.atEnd ? parent.left : info.right
        anchors.leftMargin: skin.atEnd ? 0 : Guide.space3
        anchors.right: skin.atEnd ? info.left : parent.right
        anchors.rightMargin: skin.atEnd ? Guide.space3 : 0
        anchors.top: skin.atEnd ? undefined : parent.top
        height: Math.max(info.height, text.height + 2 * Guide.space3)
        radius: Guide.controlCorner
        visible: skin.on.selected

        // A tap on the text is no stroke on the picture below it.
        MouseArea { anchors.fill: parent }
        ShrinkingLabel {
            id: text
            anchors.left: parent.left
            anchors.leftMargin: Guide.space5
            anchors.right: close.left
            anchors.rightMargin: Guide.space2
            anchors.verticalCenter: parent.verticalCenter
            color: Theme.color.tileDarkFontColor
            font.pixelSize: Guide.bodyText
        }
        IconButton {
            id: close
            accessibleName: Texts.get("Command.Close")
            anchors.right: parent.right
            anchors.rightMargin: Guide.space1
            anchors.verticalCenter: parent.verticalCenter
            iconSource: "iconClosePic"
            showBackground: false
        }
    }
}
