import QtQuick
import Varn.Components
import App.Buttons
import App.PopUps

/// Picture and texts above a row of buttons.
Skin {
    id: skin
    property MessageBox hostComponent
    property alias btnCancel: cancel
    property alias btnNo: no
    property alias btnOk: ok
    property alias btnYes: yes
    property alias imgIcon: texts.icon
    property alias lblMessage: texts.message
    property alias lblTitle: texts.title
    /// What the buttons have in common, unless each is as wide as its label.
    readonly property real equalWidth: hostComponent.autoSizeButtons ? 0
                                       : Math.max(yes.implicitWidth, no.implicitWidth,
                                                  cancel.shown ? cancel.implicitWidth : 0)

    function buttonWidth(implicitWidth: real) : real {
        return Math.min(Math.max(implicitWidth, equalWidth, Guide.phone ? 200 : 120), width)
    }

    skinStates: "ok yesNo"
    implicitHeight: texts.implicitHeight + Guide.space6 + buttons.height
    implicitWidth: Math.max(Guide.phone ? 700 : 472,
                            on.ok ? ok.implicitWidth
                                  : Math.max(yes.implicitWidth, equalWidth) + Guide.space3
                                    + Math.max(no.implicitWidth, equalWidth)
                                    + (cancel.shown ? Guide.space3 + Math.max(cancel.implicitWidth, equalWidth) : 0))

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

        TouchButton {
            id: ok
            skinClass: "MainButtonSkin"
            visible: skin.on.ok
            width: skin.buttonWidth(implicitWidth)
        }
        TouchButton {
            id: yes
            skinClass: "MainButtonSkin"
            visible: skin.on.yesNo
            width: skin.buttonWidth(implicitWidth)
        }
        TouchButton {
            id: no
            visible: skin.on.yesNo
            width: skin.buttonWidth(implicitWidth)
        }
        TouchButton {
            id: cancel
            width: skin.buttonWidth(implicitWidth)
        }
    }
}
