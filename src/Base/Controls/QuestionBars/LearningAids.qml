import QtQuick
import QtQuick.Layouts
import Varn.Components
import App.Design
import App.Labels
import App.QuestionBars

/// The learning aids side by side, as wide as the picture above them, which the short help covers.
Skin {
    id: skin
    property alias btnBook: book
    property alias btnHint1: hint1
    property alias btnHint2: hint2
    property alias btnSmartQuestionHelp: smartQuestionHelp
    property alias btnVariations: variations
    property alias btnVideo: video
    property alias btnZoom: zoom
    default property alias furtherAids: row.data
    property QuestionToolBar hostComponent
    property alias lblHint1: text
    property alias panel: panel

    skinStates: "normal hint1:hintStates hint2:hintStates termTranslation:hintStates"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.phone ? 88 : 70
    implicitWidth: Guide.phone ? 412 : 400

    component Aid: ToolButton {
        id: aid
        Layout.fillHeight: true
        Layout.fillWidth: true
        Layout.preferredWidth: 1

        VDividingRule {
            anchors.verticalCenter: parent.verticalCenter
            height: parent.height / 2
            visible: aid.x > 0
        }
    }

    // Stands above the aids.
    component Panel: Rectangle {
        anchors.bottom: parent.top
        anchors.bottomMargin: Guide.phone ? Guide.space2 : Guide.space3
        border.color: Theme.color.buttonBorderFill
        border.width: Guide.line
        color: Theme.color.tileHeaderBackgroundFill
        height: width * 3 / 4
        radius: Guide.controlCorner
        width: parent.width

        // What lies below is out of reach.
        MouseArea { anchors.fill: parent }
    }

    // An open panel lies over the picture and the answers.
    Binding {
        property: "z"
        target: skin.hostComponent
        value: 1
        when: skin.on.hintStates
    }
    Rectangle {
        anchors.fill: parent
        color: Theme.color.toolButtonBackgroundFill
        radius: skin.cornerRadius
    }
    RowLayout {
        id: row
        anchors.fill: parent
        spacing: 0

        Aid {
            id: hint1
            iconSource: "iconHint1"
            label: Texts.get("ToolBar.Hint1")
        }
        Aid {
            id: hint2
            iconSource: "iconHint2"
            label: Texts.get("Question.Hint2")
        }
        Aid {
            id: book
            iconSource: "iconBook"
            label: Texts.get("ToolBar.Book")
        }
        Aid {
            id: video
            iconSource: "iconVideo"
            label: Texts.get("ToolBar.Video")
        }
        Aid {
            id: smartQuestionHelp
            iconSource: "iconSmartQuestionHelp"
            label: Texts.get("TopMenu.Help")
        }
        Aid {
            id: variations
            iconSource: "iconVariations"
            label: Texts.get("ToolBar.Variations")
        }
        Aid {
            id: zoom
            iconSource: "iconZoom"
            label: Texts.get("ToolBar.Zoom")
        }
    }
    Panel {
        id: panel
        visible: skin.on.hint1

        Label {
            id: title
            anchors.left: parent.left
            anchors.margins: Guide.cardPadding
            anchors.top: parent.top
            font.bold: true
            font.pixelSize: Guide.headingText
            text: hint1.label
        }
        ShrinkingLabel {
            id: text
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.margins: Guide.cardPadding
            anchors.right: parent.right
            anchors.top: title.bottom
            anchors.topMargin: Guide.space2
            verticalAlignment: Text.AlignTop
        }
    }
}
