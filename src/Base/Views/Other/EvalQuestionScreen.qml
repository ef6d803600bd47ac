import QtQuick
import Varn.Components
import App.Design
import App.Eval
import App.Labels
import App.Scrollers
import App.TextInputs

/// What the screens of all forms have in common: the question, and below it its answers, which scroll where there
/// are many. The skins add the buttons and the rows.
Skin {
    id: skin
    property alias lblPosition: position
    property alias lblQuestion: question
    property alias mcGroup: multipleChoice
    property alias rtGroup: ratings
    property alias scGroup: singleChoice
    property alias taComment: comment

    // For the skins
    readonly property real answersTop: on.radioTable ? (Guide.phone ? 188 : 142) : Guide.phone ? 88 : 70
    default property alias buttons: buttons.data
    /// The highlight of a row reaches so far beyond it.
    readonly property real frameWidth: Guide.space3

    skinStates: "none singleChoice multipleChoice radioTable text"

    Card {
        anchors.fill: parent
        flat: Guide.phone
    }
    Rectangle {
        id: position
        property alias text: number.text
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        color: Theme.color.questionFontColor
        height: Guide.phone ? 40 : 24
        radius: Guide.markCorner
        width: Math.max(Guide.phone ? 55 : 33, number.implicitWidth + 2 * Guide.space2)
        y: Guide.cardPadding

        Label {
            id: number
            anchors.centerIn: parent
            color: Theme.color.themeHeaderFontColor
            font.bold: true
        }
        // Another question begins at its top.
        onTextChanged: scroller.contentY = 0
    }
    ShrinkingLabel {
        id: question
        anchors.left: position.right
        anchors.leftMargin: 14
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        color: Theme.color.questionFontColor
        font.bold: true
        font.pixelSize: Guide.headingText
        height: Guide.phone ? 72 : 50
        maxDisplayedLines: 2
        // A single line stands beside the number.
        verticalAlignment: Text.AlignTop
        y: position.y + (position.height - metrics.height) / 2

        FontMetrics {
            id: metrics
            font: question.font
        }
    }
    RatingHeading {
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        visible: skin.on.radioTable
        y: skin.answersTop - height - Guide.space1
    }
    Rectangle {
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        antialiasing: true
        color: Theme.color.buttonBorderFill
        height: Guide.line
        visible: skin.on.radioTable
        y: skin.answersTop - height
    }
    Scroller {
        id: scroller
        anchors.bottom: buttons.top
        anchors.bottomMargin: Guide.space3
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding - skin.frameWidth
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding - skin.frameWidth
        anchors.top: parent.top
        anchors.topMargin: skin.answersTop
        persistentBar: true
        sideMargin: skin.frameWidth

        Column {
            id: answers
            bottomPadding: Guide.space1
            spacing: Guide.space3

            DataGroup {
                id: multipleChoice
                visible: skin.on.multipleChoice
                width: parent.width
            }
            DataGroup {
                id: singleChoice
                visible: skin.on.singleChoice
                width: parent.width
            }
            DataGroup {
                id: ratings
                visible: skin.on.radioTable
                width: parent.width
            }
            FeedbackTextArea {
                id: comment
                accessibleName: prompt || question.text
                height: skin.on.text ? scroller.height - answers.bottomPadding : Guide.phone ? 112 : 100
                width: parent.width
            }
        }
    }
    Row {
        id: buttons
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.phone ? Guide.space3 : Guide.cardPadding
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        spacing: Guide.phone ? Guide.space3 : Guide.space2
    }
}
