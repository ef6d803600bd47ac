import QtQuick
import Varn.Components
import App.Buttons
import App.InfoPages
import App.Scrollers

/// The long help of a question, with a cross to close it.
Item {
    property alias close: cross
    property alias page: text

    Scroller {
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.margins: Guide.cardPadding
        anchors.right: parent.right
        anchors.rightMargin: Guide.space1
        anchors.top: cross.bottom
        anchors.topMargin: 0
        persistentBar: true

        Hint2Page { id: text }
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
