import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.FormControls
import App.Login

/// The licence classes of an exam, and whether it is the first licence.
Item {
    id: choice
    property alias btnContinue: next
    property Component fctClassButton: Component {
        VClassSelectIconButton {
            height: 52
            skinClass: "ExamClassButtonSkin"
            width: ((parent?.width ?? 0) - 3 * Guide.space2) / 4
        }
    }
    property alias grpClasses: grid
    property alias grpType: type
    property alias rbErsterwerb: first

    function say() {
        if (visible)
            ScreenReader.say(choice, title.text)
    }

    anchors.fill: parent
    Component.onCompleted: Qt.callLater(say)
    onVisibleChanged: Qt.callLater(say)

    Label {
        id: title
        anchors.left: grid.left
        anchors.right: grid.right
        anchors.top: parent.top
        color: Theme.color.tileHeaderFontColor
        elide: Text.ElideRight
        font.bold: true
        font.pixelSize: Guide.headingText
        fontSizeMode: Text.HorizontalFit
        height: 54
        minimumPixelSize: Guide.labelText
        text: Texts.get("LoginDemo.Classes")
    }
    Grid {
        id: grid
        anchors.left: parent.left
        anchors.leftMargin: Guide.space6
        anchors.right: parent.right
        anchors.rightMargin: Guide.space6
        anchors.top: title.bottom
        columns: 4
        spacing: Guide.space2
    }
    Item {
        id: type
        anchors.bottom: next.bottom
        anchors.left: grid.left
        anchors.right: next.left
        anchors.rightMargin: Guide.space4
        anchors.top: grid.bottom
        anchors.topMargin: Guide.space4

        HDividingRule {
            id: dvType
            anchors.left: parent.left
            anchors.top: parent.top
            width: grid.width
        }
        RadioButtonGroup { id: licence }
        RadioButton {
            id: first
            anchors.bottom: parent.bottom
            anchors.bottomMargin: (next.height - height) / 2
            anchors.left: parent.left
            group: licence
            label: Texts.get("LoginDemo.FirstLicence")
            selected: true
            width: parent.width / 2 - Guide.space2
        }
        RadioButton {
            id: rbErweiterung
            anchors.bottom: first.bottom
            anchors.right: parent.right
            group: licence
            label: Texts.get("LoginDemo.Extension")
            width: first.width
        }
    }
    ContinueDefaultButton {
        id: next
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.space4
        anchors.right: grid.right
        label: Texts.get("Command.Forward")
        width: 224
    }
}
