import QtQuick
import Varn.Components
import App.Buttons
import App.InfoPages

/// The long help of a question, with a cross to close it.
Item {
    property alias close: cross
    property alias page: text

    Hint2Page {
        id: text
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.margins: Guide.cardPadding
        anchors.right: parent.right
        anchors.top: cross.bottom
        anchors.topMargin: 0
    }
    IconButton {
        id: cross
        accessibleName: Texts.get("Command.Close")
        anchors.right: parent.right
        anchors.top: parent.top
        iconSource: "iconClosePic"
        showBackground: false
    }
}
