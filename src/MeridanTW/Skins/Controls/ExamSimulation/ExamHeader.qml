import QtQuick
import Varn.Components
import App.Exam

/// Class, position and points at the start, the answered questions and the time at the end. A look back at the exam
/// shows the official number instead.
ExamHeaderBar {
    id: skin
    property alias lblClassInfo: classInfo
    property alias lblCurrentQuestion: position
    property alias lblQuestionNumber: number
    property alias lblScore: score

    progress.visible: on.ExamMode

    Row {
        anchors.verticalCenter: parent.verticalCenter
        spacing: Guide.space2

        Label {
            id: caption
            color: Theme.color.tileHeaderFontColor
            font.bold: true
            font.pixelSize: Guide.headingText
            // The basic knowledge belongs to all classes.
            text: Texts.get(classInfo.visible ? "ExamResult.Class" : "RORU.BasicKnowledge")
        }
        Label {
            id: classInfo
            anchors.baseline: caption.baseline
            color: Theme.color.tileHeaderFontColor
            font.bold: true
            font.pixelSize: Guide.headingText
            visible: text !== ""
        }
    }
    HeaderLine {}
    Label {
        id: position
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.themeFill
        font.bold: true
        font.pixelSize: Guide.titleText
    }
    Label {
        id: score
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.tileFontColor
        visible: skin.on.ExamMode
    }
    HeaderLine { visible: skin.on.ReviewMode }
    Column {
        anchors.verticalCenter: parent.verticalCenter
        visible: skin.on.ReviewMode

        HeaderCaption {
            font.pixelSize: skin.captionSize
            text: Texts.get("Question.Questionnumber.short")
        }
        HeaderValue { id: number }
    }
}
