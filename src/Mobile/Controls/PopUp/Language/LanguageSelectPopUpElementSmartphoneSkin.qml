import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Login
import App.PopUps

/// The choice of the language, in all forms: a box on tablets, the whole screen on phones.
Skin {
    id: skin
    property alias btnSave: save
    property alias closeButton: bar.closeButton
    property Component fctLanguageButton: Component {
        TouchButton {
            height: Guide.buttonHeight
            width: ((parent?.width ?? 0) - 2 * Guide.space3) / 3
        }
    }
    property LanguageSelectPopUpElement hostComponent
    property alias languagesGroup: languages

    implicitHeight: 446
    implicitWidth: 790

    Card {
        anchors.fill: parent
        raised: true
        visible: !Guide.phone
    }
    PopUpTitleBar {
        id: bar
        anchors.left: parent.left
        anchors.right: parent.right
        closeButton.accessibleName: Texts.get("Command.Close")
        closeButton.iconSource: "iconClosePic"
        iconDisplay.source: "roruLanguage"
        titleDisplay.text: Texts.get("LanguageSelect.Title")
        titleInfoDisplay.visible: false
    }
    Rectangle {
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: bar.bottom
        antialiasing: true
        color: Theme.color.buttonBorderFill
        height: Guide.line
    }
    Grid {
        id: languages
        anchors.left: parent.left
        anchors.leftMargin: Guide.boxPadding
        anchors.right: parent.right
        anchors.rightMargin: Guide.boxPadding
        anchors.top: bar.bottom
        anchors.topMargin: Guide.boxPadding
        columns: 3
        spacing: Guide.space3
    }
    ContinueDefaultButton {
        id: save
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.boxPadding
        anchors.right: parent.right
        anchors.rightMargin: Guide.boxPadding
        iconSource: "iconCorrect"
        label: Texts.get("Command.Save")
    }
}
