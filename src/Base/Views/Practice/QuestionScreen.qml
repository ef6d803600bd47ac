import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Labels
import App.Practice
import App.QuestionBars
import App.Scrollers
import App.TextInputs

/// What the question screens of all forms have in common: the picture at the start, beside it the question, its
/// answers and the commands. The skins add the learning aids, the question numbers and the keys.
Skin {
    id: skin
    property QuestionView hostComponent
    property alias btnAnswer10Correct: tenCorrect
    property alias btnAnswer10Wrong: tenWrong
    property alias btnAnswerAllCorrect: allCorrect
    property alias btnAnswerAllWrong: allWrong
    property alias btnAudioHint: audioHint
    readonly property Item btnFeedbackInfo: feedbackInfo.item
    property alias btnMark: mark
    property alias btnNext: next
    property alias btnPrev: previous
    property alias btnShowQuestion: video.showQuestion
    property alias btnSolutionAudio: open.solutionAudio
    property alias btnStartVideo: video.startVideo
    property alias btnVideoInfo: video.info
    property alias grpMultipleChoiceAnswers: multipleChoice
    property alias grpSingleChoiceAnswers: singleChoice
    property alias lblFeedbackNumericAnswer1: number1.expected
    property alias lblFeedbackNumericAnswer2: number2.expected
    property alias lblMCAnswerHeader: choiceHeader
    property alias lblNumericAnswer1: number1.caption
    property alias lblNumericAnswer2: number2.caption
    property alias lblNumericAnswerHeader: numberHeader
    property alias lblPosition: position
    property alias mcAnswer1: mc1
    property alias mcAnswer2: mc2
    property alias mcAnswer3: mc3
    property alias mcAnswer4: mc4
    property alias rtQuestion: question
    property alias scAnswer1: sc1
    property alias scAnswer2: sc2
    property alias scAnswer3: sc3
    property alias scAnswer4: sc4
    property alias scAnswer5: sc5
    property alias tiNumericAnswer1: number1.input
    property alias tiNumericAnswer2: number2.input
    property alias txtSolution: open.solution
    property alias txtTask: open.task
    property alias variationOverlay: picture

    // For the skins
    property alias card: card
    property alias column: column
    /// Explains the verdict.
    property alias feedbackInfo: feedbackInfo.sourceComponent
    property alias commandRow: commands
    property alias commandStart: commandStart
    property alias openAnswer: open
    property alias repeatCommand: repeatVideo
    property alias resultPanel: result
    property alias videoStarts: video.starts
    /// Of the number fields with the frame that judges them.
    property alias judgedWidth: number1.judgedWidth
    /// Where the answers start while there is room, counted from the top of the column.
    property real answersTop: 0
    /// Where they have to end.
    property real answersBottom: commands.y - Guide.space3
    /// Where other things than the question end that stand above the answers.
    property real headBottom: 0
    /// A line above judged answers says what their marks mean, and the result panel has none.
    property bool explainsMarks: false
    /// Buttons tell how the question can be heard, and why its answer is right or wrong.
    property bool hasHints: false
    /// What the keys take of the column's width.
    property real keyboardWidth: 0

    readonly property real videoButtonWidth: Math.min(340, column.width - 2 * Guide.target)
    readonly property real padding: Guide.phone ? 12 : Guide.cardPadding
    /// The frame of the result reaches so far beyond the answers.
    readonly property real frameWidth: 8
    readonly property real textBottom: question.y + Math.min(question.implicitHeight, question.height)
    readonly property real questionBottom: Math.max(headBottom, textBottom,
                                                   audioHint.shown ? audioHint.y + audioHint.height : 0,
                                                   markInfo.visible ? markInfo.y + markInfo.height - Guide.space2 : 0)
    readonly property real room: answersBottom - questionBottom - Guide.space2

    skinStates: "Fallback VideoQuestion
        SingleChoice:scStates SingleChoiceAnswered:answeredStates,scStates
        SingleChoiceAnsweredCorrect:answeredStates,feedbackStates,correctStates,scStates
        SingleChoiceAnsweredWrong:answeredStates,feedbackStates,incorrectStates,scStates
        MultipleChoice:mcStates MultipleChoiceAnswered:answeredStates,mcStates
        MultipleChoiceAnsweredCorrect:answeredStates,feedbackStates,correctStates,mcStates
        MultipleChoiceAnsweredWrong:answeredStates,feedbackStates,incorrectStates,mcStates
        Numeric:numericStates,keyboardStates NumericAnswered:answeredStates,numericStates
        NumericAnsweredCorrect:answeredStates,feedbackStates,correctStates,numericStates
        NumericAnsweredWrong:answeredStates,feedbackStates,incorrectStates,numericStates
        Numeric2:numericStates,numeric2States,keyboardStates
        Numeric2Answered:answeredStates,numericStates,numeric2States
        Numeric2AnsweredCorrect:answeredStates,feedbackStates,correctStates,numericStates,numeric2States
        Numeric2AnsweredWrong:answeredStates,feedbackStates,incorrectStates,numericStates,numeric2States
        Open:openStates OpenAnswered:answeredStates,openStates
        OpenSelfRating:answeredStates,openStates,selfRatingStates
        OpenSelfRated:answeredStates,openStates,selfRatingStates"
    beginning: on.answeredStates ? next : scroller

    component DeveloperButton: PushButton {
        height: parent.height
        width: (parent.width - 3 * parent.spacing) / 4
    }

    // Keys may cover the second number.
    Connections {
        function onFocusChange() {
            if (number2.input.focused)
                Qt.callLater(() => { scroller.contentY = Math.max(0, scroller.contentHeight - scroller.height) })
        }
        target: number2.input
    }
    Card {
        id: card
        anchors.fill: parent
        flat: Guide.phone
    }
    VariationBar {
        id: picture
        accessibleName: Texts.get("Access.Picture")
        anchors.left: card.left
        anchors.margins: skin.padding
        anchors.top: card.top
        height: Guide.phone ? 309 : 300
        questions: skin.hostComponent.questions
        showVariantIndex: Guide.phone
        width: Guide.phone ? 412 : 400
    }
    Item {
        id: column
        anchors.bottom: card.bottom
        anchors.bottomMargin: skin.padding
        anchors.left: picture.right
        anchors.leftMargin: Guide.phone ? 20 : 24
        anchors.right: card.right
        anchors.rightMargin: Guide.cardPadding
        anchors.top: picture.top

        Rectangle {
            id: position
            property alias text: number.text
            anchors.left: parent.left
            color: Theme.color.questionFontColor
            height: Guide.phone ? 40 : 28
            radius: Guide.markCorner
            width: Math.max(Guide.phone ? 60 : 40, number.implicitWidth + 2 * Guide.space2)

            Label {
                id: number
                anchors.centerIn: parent
                color: Theme.color.themeHeaderFontColor
                font.bold: true
            }
        }
        IconButton {
            id: audioHint
            accessibleName: Texts.get("Access.ReadAloud")
            anchors.horizontalCenter: position.horizontalCenter
            anchors.top: position.bottom
            height: Guide.target
            iconSource: "iconAudioHint"
            showBackground: false
            shown: skin.hasHints && position.visible && skin.hostComponent.audioEnabled
            width: height
        }
        AudioRichText {
            id: question
            anchors.left: position.visible ? position.right : parent.left
            anchors.leftMargin: position.visible ? Guide.space3 : 0
            anchors.right: parent.right
            color: Theme.color.questionFontColor
            font.bold: true
            font.pixelSize: Guide.headingText
            height: Guide.phone ? 150 : 96
        }
        // Gives way where the answers need its room.
        Item {
            id: markInfo
            anchors.left: question.left
            anchors.right: parent.right
            height: Guide.phone ? 27 : 19 // tall scripts bring more along than they need
            visible: skin.explainsMarks && skin.on.feedbackStates
                  && skin.textBottom + height + answers.height <= skin.answersBottom + skin.frameWidth
            y: Math.max(skin.textBottom, scroller.usualTop - height)

            ShrinkingLabel {
                anchors.verticalCenter: parent.verticalCenter
                color: Theme.color.tileFontColor
                font.pixelSize: Guide.phone ? 20 : 14
                maxDisplayedLines: 1
                text: Texts.get("Question.MarksShowAnswer")
                width: parent.width
            }
        }
        Scroller {
            id: scroller
            /// Below a short question.
            readonly property real usualTop: Math.min(skin.answersTop - content.y - answers.inputs.y,
                                                      skin.answersBottom - answers.height)

            anchors.left: parent.left
            anchors.leftMargin: -skin.frameWidth
            anchors.right: parent.right
            anchors.rightMargin: -skin.frameWidth
            height: skin.answersBottom - y + skin.frameWidth
            persistentBar: true
            sideMargin: skin.frameWidth
            y: Math.max(skin.questionBottom + Guide.space2, usualTop)

            Item {
                id: answers
                /// What the student answers with now.
                readonly property Item inputs: skin.on.mcStates ? multipleChoice : skin.on.scStates ? singleChoice
                                             : skin.on.numericStates ? number1 : skin.on.openStates ? open : video

                height: content.height + 2 * skin.frameWidth

                Rectangle {
                    id: feedbackFrame
                    anchors.left: parent.left
                    anchors.leftMargin: -skin.frameWidth
                    anchors.right: parent.right
                    anchors.rightMargin: -skin.frameWidth
                    color: Qt.alpha(skin.on.correctStates ? Theme.color.feedbackCorrectFill
                                                          : Theme.color.feedbackWrongFill, 0.16)
                    height: answers.inputs.height + 2 * skin.frameWidth
                    radius: Guide.controlCorner + skin.frameWidth
                    visible: skin.on.feedbackStates && !skin.on.numericStates
                    y: answers.inputs.y
                }
                Column {
                    id: content
                    anchors.left: parent.left
                    anchors.right: parent.right
                    spacing: Guide.space3
                    y: skin.frameWidth

                    ShrinkingLabel {
                        id: choiceHeader
                        color: Theme.color.tileFontColor
                        maxDisplayedLines: 2
                        visible: skin.on.mcStates && text !== ""
                        width: parent.width
                    }
                    AnswerGroup {
                        id: singleChoice
                        isJudged: skin.on.feedbackStates
                        isLocked: skin.on.answeredStates
                        visible: skin.on.scStates

                        GroupedAnswer { id: sc1 }
                        GroupedAnswer { id: sc2 }
                        GroupedAnswer { id: sc3 }
                        GroupedAnswer { id: sc4 }
                        GroupedAnswer { id: sc5 }
                    }
                    AnswerGroup {
                        id: multipleChoice
                        isJudged: skin.on.feedbackStates
                        isLocked: skin.on.answeredStates
                        visible: skin.on.mcStates

                        GroupedAnswer { id: mc1 }
                        GroupedAnswer { id: mc2 }
                        GroupedAnswer { id: mc3 }
                        GroupedAnswer { id: mc4 }
                    }
                    AudioLabel {
                        id: numberHeader
                        anchors.left: parent.left
                        color: Theme.color.tileFontColor
                        maxDisplayedLines: 2
                        visible: skin.on.numericStates && text !== ""
                        width: parent.width - (skin.on.keyboardStates ? skin.keyboardWidth : 0)
                    }
                    NumberAnswer {
                        id: number1
                        isJudged: skin.on.feedbackStates
                        isLocked: skin.on.answeredStates
                        visible: skin.on.numericStates
                        width: parent.width
                    }
                    NumberAnswer {
                        id: number2
                        isJudged: skin.on.feedbackStates
                        isLocked: skin.on.answeredStates
                        judgedWidth: number1.judgedWidth
                        visible: skin.on.numeric2States
                        width: parent.width
                    }
                    FilmStart {
                        id: video
                        buttonWidth: skin.videoButtonWidth
                        visible: skin.on.VideoQuestion
                        width: parent.width
                    }
                    OpenAnswer {
                        id: open
                        height: skin.room - 2 * skin.frameWidth
                        isAnswered: skin.on.answeredStates
                        solution.questions: skin.hostComponent.questions
                        task.accessibleName: question.text
                        visible: skin.on.openStates
                        width: parent.width
                    }
                }
            }
        }
        // What skins put before the commands comes before them for the keyboard, too.
        Item {
            id: commandStart
            anchors.fill: parent
        }
        Row {
            id: commands
            anchors.bottom: parent.bottom
            anchors.right: parent.right
            spacing: Guide.phone ? Guide.space3 : Guide.space2

            CommandButton {
                id: previous
                accessibleName: Texts.get("Access.PreviousQuestion")
                iconSource: "iconBack"
            }
            CommandButton {
                id: mark
                accessibleName: Texts.get("Exam.SymbolMarkQuestion")
                iconSource: selected ? "iconQuestionMark" : "iconQuestionUnmarked"
            }
            CommandButton {
                id: repeatVideo
                accessibleName: Texts.get("Question.StartVideo")
                iconSource: "iconPlayVideo"
                shown: !Guide.phone
            }
            CommandDefaultButton {
                id: next
                accessibleName: Texts.get("Command.Next")
                iconSource: "iconForward"
                width: Guide.phone ? 160 : implicitWidth
            }
        }
    }
    ResultPanel {
        id: result
        info: skin.on.incorrectStates && !skin.explainsMarks ? Texts.get("Question.Wrong.Info") : ""
        isCorrect: skin.on.correctStates
        subject: position.text
        title: Texts.get(isCorrect ? "Question.Correct" : "Question.Wrong")
        visible: skin.on.feedbackStates

        Loader {
            id: feedbackInfo
            active: skin.hasHints
            visible: active

            sourceComponent: DarkInfoButton { accessibleName: Texts.get("MessageBox.Information") }
        }
    }
    // Nothing else stands there while the question is open.
    Row {
        anchors.fill: result
        spacing: Guide.targetGap
        visible: !skin.on.answeredStates && !skin.on.Fallback

        DeveloperButton { id: allCorrect; label: "✓ ∞" }
        DeveloperButton { id: tenCorrect; label: "✓ 10" }
        DeveloperButton { id: allWrong; label: "✗ ∞" }
        DeveloperButton { id: tenWrong; label: "✗ 10" }
    }
}
