import QtQuick
import Varn.Components
import App.Buttons
import App.Login

/// A gate that offers newer question material.
GateFrame {
    property alias btnCancel: cancel
    property alias btnUpgrade: upgrade

    ContinueButton {
        id: cancel
        anchors.right: upgrade.left
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        label: Texts.get("MessageBox.NotNow")
    }
    ContinueDefaultButton {
        id: upgrade
        anchors.right: parent.right
        anchors.verticalCenter: parent.verticalCenter
        label: Texts.get("Command.QuestionMaterialUpgrade")
    }
}
