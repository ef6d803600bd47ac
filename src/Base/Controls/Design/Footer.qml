import QtQuick
import QtQuick.Layouts
import Varn.Components
import App.Labels

/// The lower edge of a card: a note at the start, and at the end the buttons, the main one last.
Item {
    id: footer
    default property alias buttons: buttons.data
    /// Parts it from what scrolls above it.
    property bool hasLine: false
    property alias note: note.text

    anchors.bottom: parent?.bottom
    anchors.left: parent?.left
    anchors.right: parent?.right
    implicitHeight: buttons.height + (hasLine ? 2 : 1) * Guide.cardPadding

    Rectangle {
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        antialiasing: true
        color: Theme.color.buttonBorderFill
        height: Guide.line
        visible: footer.hasLine
    }
    ShrinkingLabel {
        id: note
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: buttons.left
        anchors.rightMargin: Guide.space4
        anchors.verticalCenter: buttons.verticalCenter
        color: Theme.color.tileFontColor
        font.pixelSize: Guide.labelText
        maxDisplayedLines: 3
    }
    RowLayout {
        id: buttons
        anchors.bottom: parent.bottom
        anchors.margins: Guide.cardPadding
        anchors.right: parent.right
        spacing: Guide.space3
    }
}
