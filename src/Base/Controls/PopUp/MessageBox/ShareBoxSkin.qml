import QtQuick
import Varn.Components
import App.Buttons
import App.PopUps

/// Picture and texts above the buttons, of which the one to share has the network's logo.
Skin {
    id: skin
    property alias btnCancel: cancel
    property alias btnFacebookShare: share
    property ShareBox hostComponent
    property alias imgIcon: texts.icon
    property alias lblMessage: texts.message
    property alias lblTitle: texts.title

    implicitHeight: texts.implicitHeight + Guide.space6 + buttons.height
    implicitWidth: Math.max(Guide.phone ? 700 : 472,
                            cancel.implicitWidth + (share.shown ? Guide.space3 + share.implicitWidth : 0))

    MessageTexts {
        id: texts
        anchors.bottom: buttons.top
        anchors.bottomMargin: Guide.space6
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
    }
    Flow {
        id: buttons
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        // From the end: long labels stand one below the other.
        layoutDirection: Qt.RightToLeft
        spacing: Guide.space3

        IconButton {
            id: share
            skinClass: "FacebookButtonSkin"
            width: Math.min(implicitWidth, skin.width)
        }
        TouchButton {
            id: cancel
            width: Math.min(implicitWidth, skin.width)
        }
    }
}
