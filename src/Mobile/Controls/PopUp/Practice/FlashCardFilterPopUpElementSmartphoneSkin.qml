import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.PracticeStatus

/// The tree on the whole screen, below the buttons that keep the choice or take it back.
Skin {
    property alias btnAbort: abort
    property alias btnAccept: accept
    property FlashCardFilterPopUpElement hostComponent
    property alias titleDisplay: titleRow.titleDisplay

    implicitHeight: 640
    implicitWidth: 960

    TitleRow {
        id: titleRow
        anchors.left: parent.left
        anchors.right: parent.right
        iconSource: "iconFilter"

        IconButton {
            id: abort
            label: Texts.get("MessageBox.Cancel")
            skinClass: "ButtonSkin"
        }
        IconButton {
            id: accept
            label: Texts.get("MessageBox.Ok")
            skinClass: "MainButtonSkin"
        }
    }
    Rectangle {
        id: line
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: titleRow.bottom
        antialiasing: true
        color: Theme.color.toolButtonBackgroundFill
        height: Guide.line
    }
    FlashCardFilter {
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: line.bottom
    }
}
