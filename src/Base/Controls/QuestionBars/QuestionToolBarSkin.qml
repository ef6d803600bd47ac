import QtQuick
import QtQuick.Layouts
import Varn.Components
import App.Buttons
import App.QuestionBars
import App.Scrollers

/// Professional drivers find the technical terms of the question where others find the short help.
LearningAids {
    id: skin
    property alias btnAR: arabic
    property alias btnCloseTermTranslation: close
    property alias btnEN: english
    property alias btnFR: french
    property alias btnPL: polish
    property alias btnRM: romanian
    property alias btnRU: russian
    property alias btnTU: turkish
    property alias termTranslationGroup: terms

    component Language: TouchButton {
        Layout.fillWidth: true
        Layout.preferredWidth: 1
        implicitHeight: Guide.target
    }

    AidPanel {
        id: panel
        parent: skin
        visible: skin.on.termTranslation

        Label {
            anchors.left: parent.left
            anchors.leftMargin: Guide.cardPadding
            anchors.verticalCenter: close.verticalCenter
            font.bold: true
            font.pixelSize: Guide.headingText
            text: skin.btnHint1.label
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
            anchors.margins: Guide.cardPadding
            anchors.right: parent.right
            anchors.top: close.bottom
            anchors.topMargin: 0
            spacing: Guide.targetGap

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
}
