import QtQuick
import Varn.Components
import App.Labels

/// The white face of a button in the partner's exam, with an icon at the start and a label that shrinks to its room.
Rectangle {
    id: face
    property alias icon: icon
    property bool isDown: false
    property bool isOver: false
    property alias label: label
    readonly property real labelWidth: label.text ? Guide.space2 + words.advanceWidth : 0

    anchors.fill: parent
    border.color: isOver || isDown ? Theme.color.themeFill : Theme.color.buttonBorderFill
    border.width: Guide.line
    color: isDown ? Theme.color.questionBackgroundFill : "white"
    radius: Guide.controlCorner

    WholeLine {
        id: words
        font.bold: !Guide.phone
        font.pixelSize: Guide.labelText
        text: label.text
    }
    SWFSymbol {
        id: icon
        anchors.left: parent.left
        // Icon and label stand in the middle together.
        anchors.leftMargin: Math.max(Guide.space2, (parent.width - height - face.labelWidth) / 2)
        anchors.verticalCenter: parent.verticalCenter
        height: Guide.phone ? 30 : 24
        visible: source !== ""
        width: height
    }
    ShrinkingLabel {
        id: label
        anchors.bottom: parent.bottom
        anchors.left: icon.visible ? icon.right : parent.left
        anchors.leftMargin: Guide.space2
        anchors.right: parent.right
        anchors.rightMargin: Guide.space1
        anchors.top: parent.top
        font.bold: !Guide.phone
        font.pixelSize: Guide.labelText
        horizontalAlignment: icon.visible ? Text.AlignLeft : Text.AlignHCenter
        keepsAllWords: true
        maxDisplayedLines: height > 3 * Guide.labelText ? 2 : 1
    }
}
