import QtQuick
import Varn.Components
import App.Buttons
import App.PopUps
import App.Scrollers

/// Picture and texts above a row of buttons.
Skin {
    id: skin
    property MessageBox hostComponent
    property alias btnNo: no
    property alias btnOk: ok
    property alias btnYes: yes
    property alias imgIcon: icon
    property alias lblMessage: message
    property alias lblTitle: title

    function buttonWidth(implicitWidth: real) : real {
        return Math.min(Math.max(implicitWidth, Guide.phone ? 200 : 120), width)
    }

    skinStates: "ok yesNo"
    implicitHeight: Math.max(icon.height, texts.height) + Guide.space6 + buttons.height
    implicitWidth: Math.max(Guide.phone ? 700 : 472,
                            on.ok ? ok.implicitWidth : yes.implicitWidth + Guide.space3 + no.implicitWidth)

    SWFSymbol {
        id: icon
        anchors.left: parent.left
        height: visible ? Guide.iconPlate : 0
        visible: source !== ""
        width: height
    }
    Scroller {
        anchors.bottom: buttons.top
        anchors.bottomMargin: Guide.space6
        anchors.left: icon.right
        anchors.leftMargin: icon.visible ? 0 : -sideMargin
        anchors.right: parent.right
        anchors.rightMargin: -sideMargin
        anchors.top: parent.top
        sideMargin: Guide.space4

        Column {
            id: texts
            spacing: Guide.space3

            Label {
                id: title
                color: Theme.color.tileHeaderFontColor
                font.bold: true
                font.pixelSize: Guide.titleText
                horizontalAlignment: Text.AlignLeft
                width: parent.width
                wrapMode: Text.Wrap
            }
            Label {
                id: message
                horizontalAlignment: Text.AlignLeft
                width: parent.width
                wrapMode: Text.Wrap
            }
        }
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
    }
}
