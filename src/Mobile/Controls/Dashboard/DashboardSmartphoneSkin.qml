import QtQuick
import Varn.Components
import App.Buttons
import App.Dashboard
import App.Design

/// One block at a time, below the tabs.
DashboardSheet {
    id: skin
    property alias btnExam: exam
    property alias btnFlashcard: flashcard
    property alias btnGuided: guided
    property alias btnGuidedStatisticInfo: guidedInfo
    property alias btnPracticeTime: practiceTime
    property alias btnPracticeTimeInfo: practiceTimeInfo
    readonly property Item imgGuidedStatisticLight: (guidedGroup.item as GuidedGroup)?.light ?? null
    readonly property bool showsPracticeTime: on.Summit && guided.selected || on.Ascent && practiceTime.selected

    component DashboardTab: Tab { skinClass: "TabSkin" }
    /// A block that comes to be when its tab is first chosen.
    component Block: Loader {
        property bool chosen: false

        active: false
        visible: chosen
        width: parent?.width ?? 0
        onChosenChanged: if (chosen) active = true
    }

    showsTabs: on.flashCardStates

    Tabs {
        anchors.fill: parent
        parent: skin.tabRow

        DashboardTab {
            id: guided
            iconSource: "iconGuidedLearnpath"
            label: Texts.get("State.LearnPath")
            shown: skin.on.Summit
        }
        DashboardTab {
            id: flashcard
            iconSource: "iconFlashCard"
            label: Texts.get("Common.Questions")
        }
        DashboardTab {
            id: exam
            iconSource: "iconExamSimulation"
            label: Texts.get("LearningState.ExamTab")
        }
        DashboardTab {
            id: practiceTime
            iconSource: "iconTestNow"
            label: Texts.get("LearningState.PracticeTime")
            shown: skin.on.Ascent
        }
    }

    Item {
        anchors.fill: skin.page

        Block {
            id: guidedGroup
            chosen: skin.on.Summit && guided.selected
            height: 198

            sourceComponent: GuidedGroup {}
        }
        InfoButton {
            id: guidedInfo
            accessibleName: Texts.get("MessageBox.Information") + ", " + Texts.get("State.GuidedStatus")
            anchors.right: parent.right
            anchors.rightMargin: Guide.space2
            anchors.top: parent.top
            anchors.topMargin: Guide.space1
            shown: guidedGroup.chosen
        }
        Block {
            id: practiceTimes
            anchors.top: parent.top
            anchors.topMargin: skin.on.Summit ? 210 : 0
            chosen: skin.showsPracticeTime
            height: 216

            sourceComponent: PracticeTimeState {}
        }
        InfoButton {
            id: practiceTimeInfo
            accessibleName: Texts.get("MessageBox.Information") + ", " + Texts.get("LearningState.PracticeTime")
            anchors.right: parent.right
            anchors.rightMargin: Guide.space2
            anchors.top: practiceTimes.top
            anchors.topMargin: 140
            shown: practiceTimes.chosen
        }
        Component {
            id: questions
            QuestionState {}
        }
        Component {
            id: driverQuestions
            QuestionState { skinClass: "NVQuestionStateSmartphoneSkin" }
        }
        Block {
            anchors.bottom: parent.bottom
            anchors.top: parent.top
            chosen: skin.on.flashCardStates && flashcard.selected

            sourceComponent: skin.on.BrindleCheck_bGQ ? driverQuestions : questions
        }
        Block {
            anchors.bottom: parent.bottom
            anchors.top: parent.top
            chosen: skin.on.examStates && (exam.selected || skin.on.Swiftscan)

            sourceComponent: ExamState {}
        }
        Block {
            anchors.bottom: parent.bottom
            anchors.top: parent.top
            chosen: skin.on.BrindleCheck_bGQ && exam.selected

            sourceComponent: BGQ_ExamState { skinClass: "DriverExamList" }
        }
    }
}
