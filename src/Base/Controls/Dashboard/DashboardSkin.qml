import QtQuick
import QtQuick.Layouts
import Varn.Components
import App.Buttons
import App.Dashboard
import App.Design

/// All blocks side by side.
DashboardSheet {
    id: skin
    property alias btnGuidedStatisticInfo: guidedInfo
    property alias btnPracticeTimeInfo: practiceTimeInfo
    property alias btnPrint: printButton
    readonly property Item imgGuidedStatisticLight: (guided.item as GuidedGroup)?.light ?? null
    /// Below the upper row of blocks.
    readonly property int secondRow: 160
    readonly property int secondColumn: 604
    readonly property int topHeight: 148

    headerButtons: PrintButton {
        id: printButton
        accessibleName: Texts.get("Access.Print")
        iconSource: "iconPrint"
        skinClass: "HeaderBarButtonSkin"
    }

    Item {
        anchors.fill: skin.page

        Loader {
            id: guided
            active: skin.on.Summit
            anchors.left: parent.left
            height: skin.topHeight
            width: 592

            sourceComponent: GuidedGroup {}
        }
        InfoButton {
            id: guidedInfo
            accessibleName: Texts.get("MessageBox.Information") + ", " + Texts.get("State.GuidedStatus")
            anchors.right: guided.right
            anchors.rightMargin: Guide.space2
            anchors.top: guided.top
            anchors.topMargin: Guide.space1
            shown: skin.on.Summit
        }
        Loader {
            active: skin.on.examStates
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.leftMargin: skin.on.Swiftscan ? (parent.width - width) / 2 : 0
            anchors.top: parent.top
            anchors.topMargin: skin.on.Swiftscan ? 8 : skin.on.Summit ? skin.secondRow : 0
            width: skin.on.Swiftscan ? 640 : 592

            sourceComponent: ExamState {}
        }
        Loader {
            active: skin.on.BrindleCheck_bGQ
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.top: parent.top
            width: 592

            sourceComponent: BGQ_ExamState {}
        }
        Loader {
            id: practiceTime
            active: skin.on.practiceTimeStates
            anchors.left: parent.left
            anchors.leftMargin: skin.secondColumn
            anchors.right: parent.right
            height: skin.topHeight

            sourceComponent: PracticeTimeState {}
        }
        InfoButton {
            id: practiceTimeInfo
            accessibleName: Texts.get("MessageBox.Information") + ", " + Texts.get("LearningState.PracticeTime")
            anchors.right: practiceTime.right
            anchors.rightMargin: Guide.space2
            anchors.top: practiceTime.top
            shown: skin.on.practiceTimeStates
        }
        Component {
            id: questions
            QuestionState {}
        }
        Component {
            id: driverQuestions
            QuestionState { skinClass: "NVQuestionStateSkin" }
        }
        Loader {
            active: skin.on.flashCardStates
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.leftMargin: skin.secondColumn
            anchors.right: parent.right
            anchors.top: parent.top
            anchors.topMargin: skin.on.practiceTimeStates ? skin.secondRow : 0

            sourceComponent: skin.on.BrindleCheck_bGQ ? driverQuestions : questions
        }
    }
}
