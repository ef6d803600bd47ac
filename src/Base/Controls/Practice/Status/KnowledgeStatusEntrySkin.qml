import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Labels
import App.PracticeStatus
import App.Statistics

/// A quiet box: the title and the counts, the bar, and the button.
Skin {
    property alias btnContinue: button
    property KnowledgeStatusEntry hostComponent
    property alias lblCorrectCount: correct.count
    property alias lblNotAnsweredCount: notAnswered.count
    property alias lblTitle: title
    property alias lblTotalCount: total
    property alias lblWrongCount: wrong.count
    property alias percentageDisplay: bar

    implicitHeight: column.height + 2 * Guide.cardPadding
    implicitWidth: Guide.phone ? 936 : 470

    QuietBox { anchors.fill: parent }
    Column {
        id: column
        anchors.left: parent.left
        anchors.margins: Guide.cardPadding
        anchors.right: parent.right
        anchors.top: parent.top
        spacing: Guide.space3

        ShrinkingLabel {
            id: title
            color: Theme.color.tileHeaderFontColor
            font.bold: true
            font.pixelSize: Guide.headingText
            maxDisplayedLines: 2
            width: parent.width
        }
        Item {
            height: counts.height
            width: parent.width

            ShrinkingLabel {
                id: total
                anchors.left: parent.left
                anchors.right: counts.left
                anchors.rightMargin: Guide.space3
                anchors.verticalCenter: counts.verticalCenter
                maxDisplayedLines: 1
            }
            Row {
                id: counts
                anchors.right: parent.right
                spacing: Guide.space5

                MarkedCount {
                    id: correct
                    result: "correct"
                }
                MarkedCount {
                    id: wrong
                    result: "wrong"
                }
                MarkedCount { id: notAnswered }
            }
        }
        PercentageBar {
            id: bar
            borderWeight: 1
            enableGlowFilters: false
            width: parent.width
        }
        ContinueDefaultButton {
            id: button
            height: Guide.phone ? Guide.commandHeight : Guide.buttonHeight
            width: parent.width
        }
    }
}
