import QtQuick
import Varn.Components
import App.Buttons
import App.Labels
import App.TextInputs

/// What students answer in their own words, and then the model answer: below theirs, or beside it, with a title each.
Item {
    id: area
    /// What stands below the student's answer, and below the model answer.
    property real answerFooter: 0
    property bool isAnswered: false
    property alias solution: solution
    property alias solutionAudio: solutionAudio
    property real solutionFooter: 0
    property alias task: task
    property bool titled: false

    /// Of one answer.
    readonly property real columnWidth: titled && isAnswered ? (width - Guide.space3) / 2 : width
    readonly property real titleHeight: titled ? (Guide.phone ? 44 : 36) : 0

    component Title: ShrinkingLabel {
        color: Theme.color.tileHeaderFontColor
        font.bold: true
        maxDisplayedLines: 1
        verticalAlignment: Text.AlignVCenter
    }

    Title {
        id: title
        anchors.left: parent.left
        height: area.titleHeight
        text: Texts.get("Question.OwnAnswer")
        visible: area.titled
        width: area.columnWidth - Guide.target
    }
    TWTextArea {
        id: task
        anchors.left: parent.left
        editable: !area.isAnswered
        height: area.titled ? area.height - y - area.answerFooter
              : area.isAnswered ? Math.round(0.4 * area.height) : area.height
        selectable: editable
        // Where only the model answer is shown, it stands alone.
        shown: area.titled || !area.isAnswered || text !== ""
        width: area.columnWidth
        y: area.titleHeight
    }
    Item {
        anchors.bottom: parent.bottom
        anchors.bottomMargin: area.solutionFooter
        anchors.right: parent.right
        anchors.top: area.titled || !task.shown ? parent.top : task.bottom
        anchors.topMargin: area.titled || !task.shown ? 0 : Guide.space2
        visible: area.isAnswered
        width: area.columnWidth

        Title {
            id: solutionTitle
            anchors.left: parent.left
            height: area.titleHeight
            text: caption.text
            visible: area.titled
            width: parent.width - Guide.target
        }
        Label {
            id: caption
            anchors.left: parent.left
            color: Theme.color.tileFontColor
            text: Texts.get("Question.Solution")
            visible: !area.titled
        }
        ScrollableRichText {
            id: solution
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.right: parent.right
            anchors.rightMargin: !area.titled && solutionAudio.shown ? solutionAudio.width : 0
            anchors.top: parent.top
            anchors.topMargin: area.titled ? area.titleHeight : caption.height + Guide.space2
        }
        IconButton {
            id: solutionAudio
            accessibleName: Texts.get("Access.ReadAloud")
            anchors.right: parent.right
            iconSource: "iconAudio"
            y: area.titled ? area.titleHeight - height : caption.height + Guide.space2
        }
    }
}
