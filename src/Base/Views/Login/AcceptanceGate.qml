import QtQuick
import Varn.Components
import App.Buttons
import App.FormControls
import App.Login

/// A gate with a box to tick.
GateFrame {
    property alias btnAccept: accept
    property alias chkAccept: tick

    CheckBox {
        id: tick
        anchors.left: parent.left
        anchors.right: accept.left
        anchors.rightMargin: Guide.space4
        anchors.verticalCenter: parent.verticalCenter
    }
    ContinueDefaultButton {
        id: accept
        anchors.right: parent.right
        anchors.verticalCenter: parent.verticalCenter
        label: Texts.get("Command.Next")
    }
}
