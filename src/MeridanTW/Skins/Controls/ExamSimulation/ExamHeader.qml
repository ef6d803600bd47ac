import QtQuick
import Varn.Components
import App.Exam

/// Class, position and points at the start, the answered questions and the time at the end. A look back at the exam
/// shows the official number instead.
Skin {
    id: skin
    property ExamSimulationHeaderBar hostComponent
    property alias lblAnsweredQuestionsHeader: answeredHeader
    property alias lblClassInfo: classInfo
    property alias lblCurrentQuestion: position
    property alias lblQuestionNumber: number
    property alias lblScore: score
    property alias lblTime: time
    property alias lblTimeHeader: timeHeader
    property alias pbQuestionsDone: done

    // Of the captions and of the bar below one of them
    property real barBottom: 12
    property real barHeight: 16
    property real captionSize: Guide.captionText

    skinStates: "ExamMode ReviewMode"
    implicitHeight: Guide.headerHeight
    implicitWidth: 960

    // Tall scripts would push the two lines out of the header.
    component Caption: Label {
        color: Theme.color.tileFontColor
        height: Guide.phone ? 24 : 18
        verticalAlignment: Text.AlignVCenter
    }
    component Value: Label {
        color: Theme.color.tileHeaderFontColor
        font.bold: true
        height: Guide.phone ? 32 : 24
        verticalAlignment: Text.AlignVCenter
    }
    component Line: Rectangle {
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.buttonBorderFill
        height: parent.height * 0.6
        width: Guide.line
    }

    Rectangle {
        anchors.fill: parent
        color: Theme.color.buttonBarBackgroundFill

        Rectangle {
            anchors.bottom: parent.bottom
            color: Theme.color.themeBackgroundFill
            height: Guide.phone ? 4 : 3
            width: parent.width
        }
    }
    Row {
        anchors.left: parent.left
        anchors.leftMargin: Guide.phone ? Guide.space4 : Guide.margin
        height: parent.height
        spacing: Guide.space4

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
        Line {}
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
        Line { visible: skin.on.ReviewMode }
        Column {
            anchors.verticalCenter: parent.verticalCenter
            visible: skin.on.ReviewMode

            Caption {
                font.pixelSize: skin.captionSize
                text: Texts.get("Question.Questionnumber.short")
            }
            Value { id: number }
        }
    }
    Row {
        anchors.right: parent.right
        anchors.rightMargin: Guide.phone ? Guide.space4 : Guide.margin
        height: parent.height
        spacing: Guide.space4
        visible: skin.on.ExamMode

        Item {
            height: parent.height
            width: Math.max(answeredHeader.implicitWidth, done.width)

            Caption {
                id: answeredHeader
                anchors.bottom: done.top
                anchors.bottomMargin: 3
                font.pixelSize: skin.captionSize
                text: Texts.get("Result.QuestionCount")
            }
            TextProgressbar {
                id: done
                anchors.bottom: parent.bottom
                anchors.bottomMargin: skin.barBottom
                height: skin.barHeight
            }
        }
        Line {}
        SWFSymbol {
            anchors.verticalCenter: parent.verticalCenter
            fill: Theme.color.themeFill
            height: Guide.icon
            source: "symbolClock"
            width: height
        }
        Column {
            anchors.verticalCenter: parent.verticalCenter

            Caption {
                id: timeHeader
                font.pixelSize: skin.captionSize
                text: Texts.get("Exam.Time")
            }
            Value { id: time }
        }
    }
}
