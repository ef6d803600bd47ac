import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Exam
import App.Keyboards
import App.Labels
import App.Practice
import App.QuestionBars
import App.Scrollers

/// The exam of the partner edition in all forms: what is left to do above the question, the way to its end below.
Skin {
    id: skin
    property alias boxQuestion: box
    property alias btnAnswer10Correct: tenCorrect
    property alias btnAnswer10Wrong: tenWrong
    property alias btnAnswerAllCorrect: allCorrect
    property alias btnAnswerAllWrong: allWrong
    property alias btnExamLanguage: language
    property alias btnFinish: finish
    property alias btnHelp: help
    property alias btnMark: mark
    property alias btnNext: next
    property alias btnPrev: previous
    property alias btnQuestionsView: list
    property alias btnShowQuestion: film.showQuestion
    property alias btnSolutionAudio: open.solutionAudio
    property alias btnStartVideo: film.startVideo
    property alias btnVideoInfo: film.info
    property alias grpLanguages: languages
    property alias grpMultipleChoiceAnswers: multipleChoice
    property alias grpOutside: outside
    property alias grpSingleChoiceAnswers: singleChoice
    property ExamSimulationViewRUZ hostComponent
    property alias lblAnsweredQuestions: answered.label
    property alias lblDE: german
    property alias lblEN: english
    property alias lblExamClass: examClass
    property alias lblFR: french
    property alias lblFeedbackNumericAnswer1: number1.expected
    property alias lblFeedbackNumericAnswer2: number2.expected
    property alias lblIT: italian
    property alias lblMarkedQuestions: marked.label
    property alias lblNumericAnswer1: number1.caption
    property alias lblNumericAnswer2: number2.caption
    property alias lblNumericAnswerHeader: numberHeader
    property alias lblPosition: position
    property alias lblQuestion: question
    property alias lblVideoInfo: film.starts
    property alias mcAnswer1: mc1
    property alias mcAnswer2: mc2
    property alias mcAnswer3: mc3
    property alias mcAnswer4: mc4
    property alias questionIndexBar: index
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

    readonly property real padding: Guide.phone ? 0 : Guide.cardPadding

    skinStates: "Fallback VideoQuestion
        SingleChoice:scStates SingleChoiceAnswered:answeredStates,scStates,feedbackStates
        SingleChoiceAnsweredCorrect:answeredStates,scStates,correctStates,feedbackStates
        SingleChoiceAnsweredWrong:answeredStates,scStates,incorrectStates,feedbackStates
        MultipleChoice:mcStates MultipleChoiceAnswered:answeredStates,mcStates,feedbackStates
        MultipleChoiceAnsweredCorrect:answeredStates,mcStates,correctStates,feedbackStates
        MultipleChoiceAnsweredWrong:answeredStates,mcStates,incorrectStates,feedbackStates
        Numeric:numericStates,keyboardStates NumericAnswered:answeredStates,numericStates
        NumericAnsweredCorrect:answeredStates,numericStates,correctStates,feedbackStates
        NumericAnsweredWrong:answeredStates,incorrectStates,numericStates,feedbackStates
        Numeric2:numeric2States,numericStates,keyboardStates Numeric2Answered:answeredStates,numeric2States,numericStates
        Numeric2AnsweredCorrect:answeredStates,numeric2States,numericStates,correctStates,feedbackStates
        Numeric2AnsweredWrong:answeredStates,incorrectStates,numeric2States,numericStates,feedbackStates
        Open:openStates OpenAnswered:answeredStates,openStates,feedbackStates
        OpenSelfRated:answeredStates,openStates,feedbackStates"
    implicitHeight: Guide.phone ? 640 : 600
    implicitWidth: Guide.phone ? 960 : 1064

    component Line: VDividingRule {
        anchors.verticalCenter: parent?.verticalCenter
        height: Guide.headerHeight * 0.6
    }
    component Count: Row {
        property alias icon: sign.source
        property alias label: text
        height: Guide.phone ? 30 : 24 // high scripts, too
        spacing: Guide.space2

        SWFSymbol {
            id: sign
            anchors.verticalCenter: parent.verticalCenter
            fill: Theme.color.themeFill
            height: Guide.phone ? 24 : 20
            width: height
        }
        Label {
            id: text
            anchors.verticalCenter: parent.verticalCenter
            color: Theme.color.tileFontColor
            font.pixelSize: Guide.phone ? Guide.captionText : Guide.labelText
        }
    }
    component ExamButton: CustomIconButton {
        height: Guide.target
        skinClass: "ExamButtonRUZSkin"
    }
    component LanguageEntry: TouchButton {
        height: Guide.target
        width: Guide.phone ? 240 : 180
    }
    component DeveloperButton: PushButton {
        height: parent.height
        width: Guide.target
    }
    component ExamAnswer: GroupedAnswer { skinClass: "MultipleChoiceAnswerRUZSkin" }

    Rectangle {
        anchors.fill: parent
        color: Guide.phone ? Theme.color.tileHeaderBackgroundFill : Theme.color.examBackgroundFill
    }

    // Above the question
    Rectangle {
        id: header
        color: Theme.color.buttonBarBackgroundFill
        height: Guide.headerHeight
        width: parent.width

        Rectangle {
            anchors.bottom: parent.bottom
            color: Theme.color.themeBackgroundFill
            height: Guide.phone ? 4 : 3
            width: parent.width
        }
        Row {
            id: start
            anchors.left: parent.left
            anchors.leftMargin: Guide.phone ? Guide.space4 : Guide.margin
            height: parent.height
            spacing: Guide.space3

            Grid {
                anchors.verticalCenter: parent.verticalCenter
                columnSpacing: Guide.space3
                columns: Guide.phone ? 1 : 3
                verticalItemAlignment: Grid.AlignVCenter

                Label {
                    id: examClass
                    color: Guide.phone ? Theme.color.tileFontColor : Theme.color.tileHeaderFontColor
                    font.bold: !Guide.phone
                    font.pixelSize: Guide.phone ? Guide.labelText : Guide.headingText
                    height: Guide.phone ? 26 : implicitHeight
                }
                VDividingRule {
                    height: 0.6 * Guide.headerHeight
                    visible: !Guide.phone
                }
                Label {
                    id: position
                    color: Theme.color.themeFill
                    font.bold: true
                    font.pixelSize: Guide.titleText
                    height: Guide.phone ? 34 : implicitHeight
                }
            }
            Line { visible: counts.visible && Guide.phone }
        }
        Grid {
            id: counts
            anchors.left: Guide.phone ? start.right : undefined
            anchors.leftMargin: Guide.space3
            anchors.right: Guide.phone ? undefined : end.left
            anchors.rightMargin: Guide.space3
            anchors.verticalCenter: parent.verticalCenter
            columnSpacing: Guide.space5
            columns: Guide.phone ? 1 : 2
            visible: !skin.on.feedbackStates

            Count { id: answered; icon: "iconCorrect" }
            Count { id: marked; icon: "iconQuestionMark" }
        }
        Row {
            id: end
            anchors.right: parent.right
            anchors.rightMargin: Guide.phone ? Guide.space4 : Guide.margin
            height: parent.height
            spacing: Guide.space3

            Line { visible: time.visible && !Guide.phone }
            // Hidden, it still watches the time limit.
            InfoBarRUZ {
                id: time
                anchors.verticalCenter: parent.verticalCenter
                fontSize: Guide.phone ? Guide.titleText : Guide.headingText
                shown: limited && !skin.on.feedbackStates
            }
            Line { visible: time.visible }
            ExamButton {
                id: language
                anchors.verticalCenter: parent.verticalCenter
                iconSource: "roruLanguage"
                width: Guide.phone ? 150 : 130
            }
            ExamButton {
                id: help
                accessibleName: Texts.get("TopMenu.Help")
                anchors.verticalCenter: parent.verticalCenter
                iconSource: "iconHelp"
                shown: !skin.on.feedbackStates
                width: height
            }
        }
    }

    // The question, and the list in its place
    Card {
        id: card
        anchors.bottom: footer.top
        anchors.bottomMargin: Guide.phone ? 0 : Guide.space3
        anchors.left: parent.left
        anchors.leftMargin: Guide.margin
        anchors.right: parent.right
        anchors.rightMargin: Guide.margin
        anchors.top: header.bottom
        anchors.topMargin: Guide.space3
        flat: Guide.phone
    }
    IndexBar {
        id: index
        anchors.fill: card
        anchors.margins: skin.padding
        questions: skin.hostComponent.questions
        skinClass: "IndexBarRUZSkin"
    }
    Item {
        id: box
        anchors.bottom: Guide.phone ? parent.bottom : card.bottom
        anchors.bottomMargin: Guide.phone ? Guide.margin : skin.padding
        anchors.left: card.left
        anchors.leftMargin: skin.padding
        anchors.right: card.right
        anchors.rightMargin: skin.padding
        anchors.top: card.top
        anchors.topMargin: skin.padding

        VariationBar {
            id: picture
            accessibleName: Texts.get("Access.Picture")
            anchors.left: parent.left
            anchors.top: parent.top
            height: Guide.phone ? 309 : 300
            questions: skin.hostComponent.questions
            skinClass: "VariationBarSkin"
            width: Guide.phone ? 412 : 400
        }
        // Beside the commands, which stay in reach
        KeyboardPlate {
            anchors.bottom: parent.bottom
            anchors.bottomMargin: Guide.phone ? Guide.commandHeight + Guide.space3 : 0
            anchors.left: picture.left
            anchors.right: picture.right
            anchors.top: picture.bottom
            anchors.topMargin: Guide.space3
            visible: skin.on.keyboardStates

            QuestionKeyboard {
                anchors.fill: parent
                anchors.margins: Guide.space2
                columns: 6
                order: [0, 1, 2, 3, 4, 11, 5, 6, 7, 8, 9, 10]
                tabOrder: [number1.input, number2.input]
            }
        }
        Item {
            id: column
            anchors.bottom: parent.bottom
            anchors.left: picture.right
            anchors.leftMargin: Guide.phone ? 20 : 24
            anchors.right: parent.right
            anchors.top: parent.top

            AudioLabel {
                id: question
                readonly property real textHeight: Math.min(implicitHeight, height)
                anchors.left: parent.left
                anchors.right: parent.right
                color: Theme.color.questionFontColor
                font.bold: true
                font.pixelSize: Guide.headingText
                height: Guide.phone ? 150 : 96
                verticalAlignment: Text.AlignTop
            }
            Scroller {
                id: scroller
                anchors.left: parent.left
                anchors.right: parent.right
                height: commands.y - y - Guide.space3
                persistentBar: true
                visible: !skin.on.VideoQuestion
                y: Math.max(question.textHeight + Guide.space3,
                            Math.min(127, commands.y - Guide.space3 - answers.height))

                Column {
                    id: answers
                    spacing: Guide.space3

                    AnswerGroup {
                        id: singleChoice
                        isJudged: skin.on.feedbackStates
                        isLocked: skin.on.answeredStates
                        visible: skin.on.scStates

                        ExamAnswer { id: sc1 }
                        ExamAnswer { id: sc2 }
                        ExamAnswer { id: sc3 }
                        ExamAnswer { id: sc4 }
                        ExamAnswer { id: sc5 }
                    }
                    AnswerGroup {
                        id: multipleChoice
                        isJudged: skin.on.feedbackStates
                        isLocked: skin.on.answeredStates
                        visible: skin.on.mcStates

                        ExamAnswer { id: mc1 }
                        ExamAnswer { id: mc2 }
                        ExamAnswer { id: mc3 }
                        ExamAnswer { id: mc4 }
                    }
                    AudioLabel {
                        id: numberHeader
                        color: Theme.color.tileFontColor
                        maxDisplayedLines: 2
                        visible: skin.on.numericStates && text !== ""
                        width: parent.width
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
                        visible: skin.on.numeric2States
                        width: parent.width
                    }
                    OpenAnswer {
                        id: open
                        height: commands.y - question.textHeight - 2 * Guide.space3
                        isAnswered: skin.on.answeredStates
                        solution.questions: skin.hostComponent.questions
                        task.accessibleName: question.text
                        visible: skin.on.openStates
                        width: parent.width
                    }
                }
            }
            FilmStart {
                id: film
                anchors.left: parent.left
                anchors.right: parent.right
                visible: skin.on.VideoQuestion
                y: question.textHeight + Guide.space3
            }
            Item {
                id: commands
                anchors.bottom: parent.bottom
                height: Guide.commandHeight
                width: parent.width

                StateButton {
                    id: mark
                    anchors.left: parent.left
                    height: parent.height
                    skinClass: "MarkButtonRUZSkin"
                }
                Row {
                    anchors.left: mark.right
                    anchors.leftMargin: Guide.space2
                    height: parent.height

                    DeveloperButton { id: allCorrect; label: "✓ ∞" }
                    DeveloperButton { id: tenCorrect; label: "✓ 10" }
                    DeveloperButton { id: allWrong; label: "✗ ∞" }
                    DeveloperButton { id: tenWrong; label: "✗ 10" }
                }
                ExamButton {
                    id: previous
                    accessibleName: Texts.get("Access.PreviousQuestion")
                    anchors.right: next.left
                    anchors.rightMargin: Guide.phone ? Guide.space3 : Guide.space2
                    height: parent.height
                    iconSource: "iconBack"
                    width: height
                }
                CommandDefaultButton {
                    id: next
                    accessibleName: Texts.get("Command.Next")
                    anchors.right: parent.right
                    iconSource: "iconForward"
                    width: Guide.phone ? 160 : implicitWidth
                }
            }
        }
    }

    // The way to the end
    Rectangle {
        id: footer
        anchors.bottom: parent.bottom
        color: Guide.phone ? "transparent" : Theme.color.buttonBarBackgroundFill
        height: Guide.phone ? Guide.commandHeight + Guide.margin : Guide.menuBarHeight
        width: parent.width

        Rectangle {
            antialiasing: true
            color: Theme.color.buttonBorderFill
            height: Guide.line
            visible: !Guide.phone
            width: parent.width
        }
        ExamButton {
            id: list
            anchors.left: parent.left
            anchors.leftMargin: Guide.margin
            anchors.verticalCenter: parent.verticalCenter
        }
        ExamButton {
            id: finish
            anchors.left: Guide.phone ? list.right : undefined
            anchors.leftMargin: Guide.space3
            anchors.right: Guide.phone ? undefined : parent.right
            anchors.rightMargin: Guide.margin
            anchors.verticalCenter: parent.verticalCenter
            iconSource: Guide.phone || skin.on.answeredStates ? "" : "iconExamSimulation"
        }
    }

    // The menu of the languages
    OutsideArea {
        id: outside
        anchors.fill: parent
        onPressed: skin.hostComponent.showHideLanguagesBox(false)
    }
    Card {
        id: languages
        anchors.right: parent.right
        anchors.rightMargin: Guide.phone ? Guide.space4 : Guide.margin
        anchors.top: parent.top
        anchors.topMargin: Guide.headerHeight
        height: boxLanguages.height + 2 * Guide.cardPadding
        raised: true
        width: boxLanguages.width + 2 * Guide.cardPadding

        Column {
            id: boxLanguages
            anchors.centerIn: parent
            spacing: Guide.targetGap

            LanguageEntry { id: german; label: "Deutsch"; selected: label === language.label }
            LanguageEntry { id: french; label: "Français"; selected: label === language.label }
            LanguageEntry { id: italian; label: "Italiano"; selected: label === language.label }
            LanguageEntry { id: english; label: "English"; selected: label === language.label }
        }
    }
}
