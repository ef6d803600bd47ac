import QtQuick
import Varn.Components
import App.Buttons
import App.FormControls
import App.Login

/// A gate with a box to tick.
GateFrame {
    property alias btnAccept: accept
    property alias btnBack: back
    property alias chkAccept: tick

    CheckBox {
        id: tick
        anchors.left: parent.left
        anchors.right: back.left
        anchors.rightMargin: Guide.space4
        anchors.verticalCenter: parent.verticalCenter
    }
    TouchButton {
        id: back
        anchors.right: accept.left
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        height: accept.height
        label: Texts.get("Command.Back")
    }
    ContinueDefaultButton {
        id: accept
        anchors.right: parent.right
        anchors.verticalCenter: parent.verticalCenter
        label: Texts.get("Command.Next")
    }
}
