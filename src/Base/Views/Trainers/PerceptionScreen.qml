import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Labels
import App.Practice
import App.QuestionBars
import App.Trainers

/// The picture at the start, beside it the question and its two answers. While the student looks at the picture
/// there is nothing else; while he answers, the picture is covered.
Skin {
    id: skin
    property alias btnContinue: next
    property alias btnFeedbackInfo: feedbackInfo
    property alias btnMainQuestion: mainQuestion
    property alias btnStatusInfo: statusInfo
    property alias btnSubQuestion: subQuestion
    property alias content: content
    property PerceptionQuestionView hostComponent
    readonly property bool isLooking: hostComponent.isLooking
    property alias lblQuestion: question
    property alias mcAnswer1: answer1
    property alias mcAnswer2: answer2
    readonly property real padding: Guide.phone ? Guide.margin : Guide.cardPadding
    property alias variationOverlay: picture

    component Fading: Item {
        property bool shown: false

        enabled: shown // taps are not for what fades away
        opacity: shown ? 1 : 0
        visible: opacity > 0

        Behavior on opacity { NumberAnimation { duration: 180; easing.type: Easing.OutCubic } }
    }

    skinStates: "MultipleChoice MultipleChoiceAnswered:answeredStates
        MultipleChoiceAnsweredCorrect:answeredStates,feedbackStates,correctStates
        MultipleChoiceAnsweredWrong:answeredStates,feedbackStates,incorrectStates"
    implicitHeight: Guide.phone ? 570 : 446
    implicitWidth: Guide.phone ? 960 : 1024

    Card {
        anchors.fill: parent
        flat: Guide.phone
    }
    Item {
        id: stage
        anchors.left: parent.left
        anchors.margins: skin.padding
        anchors.top: parent.top
        height: Guide.phone ? 309 : 342
        width: Guide.phone ? 412 : 456

        QuietBox {
            anchors.fill: parent

            SWFSymbol {
                anchors.centerIn: parent
                fill: Theme.color.toolButtonIconFill
                height: 2 * Guide.icon
                source: "iconEyeClosed"
                visible: skin.hostComponent.isAsking
            }
            Loader { // a picture on the device is there sooner than the sign
                active: !skin.isLooking && !skin.hostComponent.isAsking && !skin.on.answeredStates
                anchors.centerIn: parent

                sourceComponent: LoadingAnimation {
                    fill: Theme.color.toolButtonIconFill

                    NumberAnimation on opacity { duration: 800; easing.type: Easing.InExpo; from: 0; to: 1 }
                }
            }
        }
        Fading {
            anchors.fill: parent
            shown: skin.isLooking || skin.on.answeredStates

            VariationBar {
                id: picture
                accessibleName: Texts.get("Access.Picture")
                anchors.fill: parent
                questions: skin.hostComponent.questions
            }
        }
    }
    Fading {
        id: content
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        shown: skin.hostComponent.isAsking || skin.on.answeredStates

        Item {
            id: column
            anchors.bottom: commands.top
            anchors.left: parent.left
            anchors.leftMargin: skin.padding + stage.width + Guide.space6
            anchors.right: parent.right
            anchors.rightMargin: Guide.cardPadding
            anchors.top: parent.top
            anchors.topMargin: skin.padding

            ShrinkingLabel {
                id: question
                color: Theme.color.questionFontColor
                font.bold: true
                font.pixelSize: Guide.headingText
                maxDisplayedLines: 4
                width: parent.width
            }
            Rectangle {
                anchors.fill: answers
                anchors.margins: -8
                color: Qt.alpha(skin.on.correctStates ? Theme.color.feedbackCorrectFill
                                                      : Theme.color.feedbackWrongFill, 0.16)
                radius: Guide.controlCorner + 8
                visible: skin.on.feedbackStates
            }
            AnswerGroup {
                id: answers
                isJudged: skin.on.feedbackStates
                isLocked: skin.on.answeredStates
                y: Math.max(question.height + Guide.space5, Guide.phone ? 0 : 120)

                // Nobody has recorded them: a click on the text is one on the answer.
                GroupedAnswer {
                    id: answer1
                    audioEnabled: false
                }
                GroupedAnswer {
                    id: answer2
                    audioEnabled: false
                }
            }
        }
        PatternDivider {
            anchors.bottom: commands.top
            anchors.bottomMargin: Guide.space2
            anchors.left: parent.left
            anchors.right: parent.right
            visible: !Guide.phone
        }
        Item {
            id: commands
            anchors.bottom: parent.bottom
            anchors.bottomMargin: Guide.phone ? Guide.margin : Guide.space2
            anchors.left: parent.left
            anchors.leftMargin: skin.padding
            anchors.right: parent.right
            anchors.rightMargin: Guide.cardPadding
            height: Guide.phone ? 76 : 56

            ResultPanel {
                id: result
                anchors.left: parent.left
                anchors.leftMargin: Guide.phone ? 0 : stage.width + Guide.space6
                height: parent.height
                isCorrect: skin.on.correctStates
                title: Texts.get(isCorrect ? "Question.Correct" : "Question.Wrong")
                visible: skin.on.feedbackStates
                width: Guide.phone ? stage.width : column.width - next.width - Guide.space3

                DarkInfoButton {
                    id: feedbackInfo
                    accessibleName: Texts.get("MessageBox.Information")
                }
            }
            ContinueDefaultButton {
                id: next
                anchors.right: parent.right
                height: parent.height
                width: Guide.phone ? column.width : 208
            }
        }
        Item {
            id: grpStatusInfo
            anchors.bottom: Guide.phone ? commands.top : parent.bottom
            anchors.bottomMargin: Guide.phone ? Guide.space3 : Guide.space2
            anchors.left: parent.left
            anchors.leftMargin: skin.padding
            height: Guide.phone ? 76 : 56
            visible: skin.hostComponent.hasSubQuestion
            width: stage.width

            ShrinkingLabel {
                id: caption
                anchors.left: parent.left
                anchors.verticalCenter: parent.verticalCenter
                font.bold: true
                maxDisplayedLines: 2
                text: Texts.get("PerceptionQuestion.Results")
                width: Math.min(implicitWidth, parent.width - discs.width - statusInfo.width - Guide.space6)
            }
            Row {
                id: discs
                anchors.left: caption.right
                anchors.leftMargin: Guide.space4
                anchors.verticalCenter: parent.verticalCenter
                spacing: Guide.space3

                PerceptionStateButton {
                    id: mainQuestion
                    label: "1"
                }
                PerceptionStateButton {
                    id: subQuestion
                    label: "2"
                }
            }
            InfoButton {
                id: statusInfo
                accessibleName: Texts.get("MessageBox.Information")
                anchors.right: parent.right
                anchors.verticalCenter: parent.verticalCenter
            }
        }
    }
}
