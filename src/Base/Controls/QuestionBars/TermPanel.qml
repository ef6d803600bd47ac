import QtQuick
import QtQuick.Layouts
import Varn.Components
import App.Buttons
import App.QuestionBars
import App.Scrollers

/// The technical terms of a question in the language that the professional driver chooses.
AidPanel {
    id: panel
    property alias arabic: arabic
    property alias close: close
    property alias english: english
    property alias french: french
    property alias polish: polish
    property alias romanian: romanian
    property alias russian: russian
    property alias terms: terms
    property alias title: title.text
    property alias turkish: turkish

    height: Guide.phone ? 309 : 300 // like the picture that it covers

    component Language: TouchButton {
        Layout.fillWidth: true
        Layout.preferredWidth: 1
        implicitHeight: Guide.target
    }

    Label {
        id: title
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.verticalCenter: close.verticalCenter
        font.bold: true
        font.pixelSize: Guide.headingText
    }
    IconButton {
        id: close
        accessibleName: Texts.get("Command.Close")
        anchors.right: parent.right
        anchors.top: parent.top
        iconSource: "iconClosePic"
        showBackground: false
    }
    RowLayout {
        id: languages
        anchors.left: parent.left
        anchors.margins: Guide.space2
        anchors.right: parent.right
        anchors.top: close.bottom
        anchors.topMargin: 0
        spacing: Guide.space1

        Language {
            id: english
            accessibleName: "English"
            label: "EN"
        }
        Language {
            id: russian
            accessibleName: "Русский"
            label: "RU"
        }
        Language {
            id: turkish
            accessibleName: "Türkçe"
            label: "TR"
        }
        Language {
            id: arabic
            accessibleName: "العربية"
            label: "AR"
        }
        Language {
            id: french
            accessibleName: "Français"
            label: "FR"
        }
        Language {
            id: polish
            accessibleName: "Polski"
            label: "PL"
        }
        Language {
            id: romanian
            accessibleName: "Română"
            label: "RO"
        }
    }
    Scroller {
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.margins: Guide.cardPadding
        anchors.right: parent.right
        anchors.top: languages.bottom
        anchors.topMargin: Guide.space2

        DataGroup {
            id: terms
            itemRenderer: "TermTranslationItemRenderer"
        }
    }
}
