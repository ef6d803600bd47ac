import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Exam
import App.Labels
import App.Scrollers

/// One card: a row for each class, notes at the bottom, and beside them the ways to go on.
Skin {
    id: skin
    property Item breadcrumb: Item { visible: false }
    property alias cntClassResults: results
    property alias fctClassResult: resultFactory
    property ExamSimulationResultView hostComponent
    property alias lblContinue: nextClasses
    property alias lblCorrect: correct
    property alias lblPointRule: pointRule
    property alias lblQuestionCount: questionCount
    readonly property Item lblSubtitle: Item { visible: false }
    property alias lblTitle: title.titleDisplay
    property alias lblWrong: wrong

    /// The captions of the first and of the last column: what they are called differs.
    property alias firstCaption: overview
    property alias lastCaption: points
    /// What there is to say below the classes.
    property alias notes: notes
    property alias titleInfo: title.infoDisplay
    /// Where the last class ends.
    readonly property real resultsBottom: captions.y + captions.height + results.height
    /// The place of the button that leads to the next part.
    property alias nextPlace: nextPlace
    /// That of the one that shows the questions again: above it, or in its place.
    property alias reviewPlace: reviewPlace

    implicitHeight: 446
    implicitWidth: 1024

    component Caption: ShrinkingLabel {
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.tileFontColor
        font.bold: true
        font.pixelSize: Guide.captionText
        horizontalAlignment: Texts.figureAlignment
        maxDisplayedLines: 1
    }

    Component {
        id: resultFactory
        ExamSimulationClassResult { width: parent?.width ?? 0 }
    }
    Card {
        anchors.fill: parent
        flat: Guide.phone
    }
    TitleRow {
        id: title
        iconSource: "iconExamSimulation"
        width: parent.width
    }
    Rectangle {
        id: captions
        anchors.top: title.bottom
        color: Theme.color.questionBackgroundFill
        height: Guide.phone ? 36 : 28
        width: parent.width

        ResultColumns {
            id: columns
            anchors.fill: parent

            Caption {
                id: overview
                horizontalAlignment: Text.AlignLeft
                width: columns.titleWidth
            }
            Caption {
                id: questionCount
                width: columns.countWidth
            }
            Caption {
                id: correct
                width: columns.figureWidth
            }
            Caption {
                id: wrong
                width: columns.figureWidth
            }
            Caption {
                id: points
                width: columns.pointsWidth
            }
        }
    }
    Scroller {
        // Many classes scroll above the notes and the buttons.
        anchors.bottom: parent.bottom
        anchors.bottomMargin: parent.height - Math.min(notes.y, reviewPlace.y) + Guide.space2
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: captions.bottom

        Column {
            id: results
        }
    }
    Column {
        id: notes
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.cardPadding
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: nextPlace.left
        anchors.rightMargin: Guide.space6
        spacing: Guide.space2

        ShrinkingLabel {
            id: pointRule
            color: Theme.color.tileFontColor
            font.pixelSize: Guide.labelText
            maxDisplayedLines: 2
            width: parent.width
        }
        ShrinkingLabel {
            id: nextClasses
            color: Theme.color.tileDarkFontColor
            font.pixelSize: Guide.labelText
            maxDisplayedLines: 3
            width: parent.width
        }
    }
    Item {
        id: nextPlace
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.cardPadding
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        height: Guide.phone ? 64 : 56
        width: Guide.phone ? 400 : 334
    }
    Item {
        id: reviewPlace
        anchors.bottom: parent.bottom
        anchors.bottomMargin: skin.on.intermediate ? 86 : Guide.cardPadding
        anchors.right: nextPlace.right
        height: nextPlace.height
        width: nextPlace.width
    }
}
