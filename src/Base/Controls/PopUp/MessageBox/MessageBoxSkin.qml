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
    readonly property int buttonWidth: Guide.phone ? 200 : 120

    skinStates: "ok yesNo"
    implicitHeight: texts.height + Guide.space6 + buttons.height
    implicitWidth: Math.max(Guide.phone ? 700 : 472, buttons.width)

    SWFSymbol {
        id: icon
        anchors.left: parent.left
        height: visible ? Guide.iconPlate : 0
        visible: source !== ""
        width: height
    }
    Scroller {
        id: scroller
        anchors.bottom: buttons.top
        anchors.bottomMargin: Guide.space6
        anchors.left: icon.right
        anchors.leftMargin: icon.visible ? Guide.space4 : 0
        anchors.right: parent.right
        anchors.top: parent.top

        Column {
            id: texts
            spacing: Guide.space3
            width: scroller.width

            Label {
                id: title
                color: Theme.color.tileHeaderFontColor
                font.bold: true
                font.pixelSize: Guide.titleText
                width: parent.width
                wrapMode: Text.Wrap
            }
            Label {
                id: message
                width: parent.width
                wrapMode: Text.Wrap
            }
        }
    }
    Row {
        id: buttons
        anchors.bottom: parent.bottom
        anchors.right: parent.right
        spacing: Guide.space3

        TouchButton {
            id: no
            visible: skin.on.yesNo
            width: Math.max(implicitWidth, skin.buttonWidth)
        }
        TouchButton {
            id: yes
            skinClass: "MainButtonSkin"
            visible: skin.on.yesNo
            width: Math.max(implicitWidth, skin.buttonWidth)
        }
        TouchButton {
            id: ok
            skinClass: "MainButtonSkin"
            visible: skin.on.ok
            width: Math.max(implicitWidth, skin.buttonWidth)
        }
    }
}
