import QtQuick
import Varn.Components
import App.Exam

/// One picture for each state of the question, beside what a tap does.
PushSkin {
    id: skin
    property StateButton hostComponent
    property alias iconMask: icon
    property alias labelDisplay: label

    readonly property string picture: {
        const button = hostComponent;
        if (!button.answered)
            return button.isMarked ? "question_markedNotAnswered" : "question_answeredNot";
        if (button.isMarked)
            return "question_markedAnswered";
        return button.isExamRunning ? "question_answered" : button.correct ? "question_correct" : "question_wrong";
    }

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.commandHeight
    implicitWidth: content.implicitWidth + 2 * Guide.cardPadding

    Rectangle {
        anchors.fill: parent
        border.color: Theme.color.buttonBorderFill
        border.width: Guide.line
        color: skin.on.down ? Theme.color.questionBackgroundFill : "white"
        radius: skin.cornerRadius
    }
    Row {
        id: content
        anchors.centerIn: parent
        spacing: Guide.space3

        SWFSymbol {
            id: icon
            anchors.verticalCenter: parent.verticalCenter
            height: Guide.icon
            source: skin.on.down || skin.on.over ? skin.picture + "_over" : skin.picture
        }
        Label {
            id: label
            anchors.verticalCenter: parent.verticalCenter
            font.bold: true
        }
    }
}
