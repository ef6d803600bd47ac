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

        LearningAid {
            id: hint1
            iconSource: "iconHint1"
            label: Texts.get("ToolBar.Hint1")
        }
        LearningAid {
            id: hint2
            iconSource: "iconHint2"
            label: Texts.get("ToolBar.Hint2")
        }
        LearningAid {
            id: book
            iconSource: "iconBook"
            label: Texts.get("ToolBar.Book")
        }
        LearningAid {
            id: video
            iconSource: "iconVideo"
            label: Texts.get("ToolBar.Video")
        }
        LearningAid {
            id: smartQuestionHelp
            iconSource: "iconSmartQuestionHelp"
            label: Texts.get("TopMenu.Help")
        }
        LearningAid {
            id: variations
            iconSource: "iconVariations"
            label: Texts.get("ToolBar.Variations")
        }
        LearningAid {
            id: zoom
            iconSource: "iconZoom"
            label: Texts.get("ToolBar.Zoom")
        }
    }
    AidPanel {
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
        ReachableText {
            id: text
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.margins: Guide.cardPadding
            anchors.right: parent.right
            anchors.top: title.bottom
            anchors.topMargin: Guide.space2
        }
    }
}
