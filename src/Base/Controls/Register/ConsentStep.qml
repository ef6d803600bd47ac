import QtQuick
import Varn.Components
import App.Buttons
import App.FormControls
import App.InfoPages
import App.Register
import App.Scrollers

/// A page to read, and the box and the button that accept it.
Item {
    id: step
    property alias btnAccept: accept
    property alias chkAccept: tick
    property alias infoPage: page
    required property string pageKey

    readonly property real margin: Guide.phone ? Guide.margin : Guide.space6

    anchors.fill: parent

    Rectangle {
        id: ground
        anchors.bottom: accept.top
        anchors.bottomMargin: Guide.phone ? Guide.space3 : Guide.space5
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        color: Theme.color.questionBackgroundFill

        Scroller {
            anchors.fill: parent
            bottomMargin: Guide.space4
            sideMargin: step.margin
            topMargin: Guide.space4

            InfoPage {
                id: page
                unauthorized: true
            }
        }
    }
    Binding {
        // The page is asked for when it is the turn of this step.
        property: "infoPageKey"
        restoreMode: Binding.RestoreNone
        target: page
        value: step.pageKey
        when: step.visible
    }
    CheckBox {
        id: tick
        anchors.left: parent.left
        anchors.leftMargin: step.margin
        anchors.right: accept.left
        anchors.rightMargin: Guide.space4
        anchors.verticalCenter: accept.verticalCenter
    }
    ContinueDefaultButton {
        id: accept
        anchors.bottom: parent.bottom
        anchors.bottomMargin: step.margin
        anchors.right: parent.right
        anchors.rightMargin: step.margin
        enabled: false
        label: Texts.get("CreateAccount.Accept")
        width: Guide.phone ? 284 : 224
    }
}
