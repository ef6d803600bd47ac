import QtQuick
import Varn.Components
import App.Buttons
import App.QuestionBars

/// The short help has a cross of its own, and a tap beside it closes it too.
LearningAids {
    id: skin
    property alias btnCloseHint1: close
    property alias grpOfflineInfo: offline

    MouseArea {
        height: 2000
        parent: skin
        visible: skin.on.hintStates
        width: 4000
        x: -width / 2
        y: -height
        z: -1

        onClicked: skin.hostComponent.closePanels()
    }
    IconButton {
        id: close
        accessibleName: Texts.get("Command.Close")
        anchors.right: parent.right
        anchors.top: parent.top
        iconSource: "iconClosePic"
        parent: skin.panel
        showBackground: false
    }
    Label {
        id: offline
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.bottom
        anchors.topMargin: Guide.space1
        color: Theme.color.tileFontColor
        elide: Text.ElideRight
        font.pixelSize: Guide.captionText
        parent: skin
        text: Texts.get("ToolBar.Offline")
    }
}
