import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Exam
import App.Labels
import App.Statistics

/// The result of a professional driver's exam: the questions, and below them a column for each rating.
Skin {
    id: skin
    property alias btnSelfRating: selfRating
    property alias feedbackInstinfoButton: instructorInfo
    property alias feedbackinfoButton: ownInfo
    property BGQ_ExamSimulationResultView hostComponent
    property alias infoButton: ratingInfo
    property alias statisticResultBar: counts

    readonly property bool isRatable: on.normalStates
    readonly property real buttonHeight: Guide.phone ? 76 : 56
    /// From the edge of the screen, which on tablets shows beside the card.
    readonly property real padding: Guide.phone ? Guide.space2 : Guide.margin + Guide.cardPadding
    /// One column, or two of them.
    property real pointsWidth: width - 2 * padding
    readonly property real columnWidth: on.instructorStates ? (pointsWidth - Guide.space3) / 2 : pointsWidth
    readonly property real pointsTop: counts.y + counts.height + Guide.space3
    readonly property real verdictTop: pointsTop + ownPoints.height + Guide.space3
    readonly property real verdictHeight: Guide.phone ? 76 : 60
    /// What stands there while the student's own rating is missing.
    property real noticeTop: verdictTop
    property real noticeWidth: columnWidth

    skinStates: "normal:normalStates rated:ratedStates normalWithInstructor:normalStates,instructorStates \
                 ratedWithInstructor:ratedStates,instructorStates"
    implicitHeight: Guide.phone ? 574 : 446
    implicitWidth: Guide.phone ? 960 : 1064

    Card {
        anchors.fill: parent
        anchors.leftMargin: Guide.phone ? 0 : Guide.margin
        anchors.rightMargin: anchors.leftMargin
        flat: Guide.phone
    }
    TitleRow {
        anchors.left: parent.left
        anchors.leftMargin: skin.padding - Guide.cardPadding
        anchors.right: counts.left
        anchors.verticalCenter: counts.verticalCenter
        iconSource: "iconExamSimulation"
        title: Texts.get("State.Result")
    }
    TheoryStatistic {
        id: counts
        anchors.right: parent.right
        anchors.rightMargin: skin.padding
        anchors.top: parent.top
        anchors.topMargin: Guide.space3
        skinClass: "NVTheoryStatisticSkin"
        width: Guide.phone ? 556 : 656
    }
    DriverPoints {
        id: ownPoints
        anchors.left: parent.left
        anchors.leftMargin: skin.padding
        choicePoints: skin.hostComponent.singleChoicePoints
        openPoints: skin.hostComponent.openPoints
        openRemark: Texts.get("BGQExamStatistic.StudentPoints")
        sum: skin.hostComponent.pointSum
        title: Texts.get("BGQExam.StudentPoints2")
        width: skin.columnWidth
        y: skin.pointsTop
    }
    DriverPoints {
        id: instructorPoints
        anchors.left: ownPoints.right
        anchors.leftMargin: Guide.space3
        choicePoints: skin.hostComponent.singleChoicePoints
        openPoints: skin.hostComponent.instructorOpenPoints
        openRemark: Texts.get("BGQExamStatistic.InstructorPoints")
        sum: skin.hostComponent.instructorPointSum
        title: Texts.get("BGQExam.InstructorPoints")
        visible: skin.on.instructorStates
        width: skin.columnWidth
        y: skin.pointsTop
    }
    ResultPanel {
        anchors.left: ownPoints.left
        height: skin.verdictHeight
        info: Texts.get("BGQExamResult.StudentResult")
        isCorrect: skin.hostComponent.passed
        title: Texts.get(isCorrect ? "BGQExamResult.Passed" : "BGQExamResult.NotPassed")
        visible: skin.on.ratedStates && skin.hostComponent.completed
        width: skin.columnWidth
        y: skin.verdictTop

        DarkInfoButton {
            id: ownInfo
            accessibleName: Texts.get("MessageBox.Information")
        }
    }
    Rectangle {
        anchors.left: ownPoints.left
        color: Theme.color.feedbackBackgroundFill
        height: skin.verdictHeight
        radius: Guide.controlCorner
        visible: skin.on.normalStates || !skin.hostComponent.completed
        width: skin.noticeWidth
        y: skin.noticeTop

        SWFSymbol {
            id: hourglass
            anchors.left: parent.left
            anchors.leftMargin: Guide.space3
            anchors.verticalCenter: parent.verticalCenter
            fill: Theme.color.tileFontColor
            height: Guide.mark
            source: "iconTestNow"
        }
        Column {
            anchors.left: hourglass.right
            anchors.leftMargin: Guide.space3
            anchors.right: parent.right
            anchors.rightMargin: Guide.space2
            anchors.verticalCenter: parent.verticalCenter

            ShrinkingLabel {
                font.bold: true
                maxDisplayedLines: 1
                text: Texts.get(skin.hostComponent.completed ? "BGQExamResult.NotRated" : "LearningState.ExamNotFinished")
                width: parent.width
            }
            ShrinkingLabel {
                font.pixelSize: Guide.captionText
                maxDisplayedLines: 1
                text: Texts.get("BGQExamResult.StudentResult")
                visible: skin.hostComponent.completed
                width: parent.width
            }
        }
    }
    ResultPanel {
        anchors.left: instructorPoints.left
        height: skin.verdictHeight
        info: Texts.get("BGQExamResult.InstructorResult")
        isCorrect: skin.hostComponent.instructorPassed
        title: Texts.get(isCorrect ? "BGQExamResult.Passed" : "BGQExamResult.NotPassed")
        visible: skin.on.instructorStates && skin.hostComponent.completed
        width: skin.columnWidth
        y: skin.verdictTop

        DarkInfoButton {
            id: instructorInfo
            accessibleName: Texts.get("MessageBox.Information")
        }
    }
    InfoButton {
        id: ratingInfo
        accessibleName: Texts.get("MessageBox.Information")
        anchors.right: selfRating.left
        anchors.rightMargin: Guide.space1
        anchors.verticalCenter: selfRating.verticalCenter
        shown: skin.isRatable
    }
    ContinueDefaultButton {
        id: selfRating
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.phone ? Guide.space2 : Guide.cardPadding
        anchors.right: parent.right
        anchors.rightMargin: skin.padding
        height: skin.buttonHeight
        label: Texts.get("BGQExamResult.StartSelfRating")
        shown: skin.isRatable
        width: Guide.phone ? 460 : 320
    }
}
