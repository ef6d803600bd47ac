import QtQuick
import Varn.Components
import App.Design
import App.Labels

/// The points of an exam as one rating has them: choice questions, open questions, and their sum.
Item {
    id: table
    property string choicePoints
    property string openPoints
    property string openRemark
    property string sum
    property string title

    implicitHeight: Guide.phone ? 246 : 204

    component Points: ShrinkingLabel {
        horizontalAlignment: Text.AlignRight
        maxDisplayedLines: 1
        verticalAlignment: Text.AlignVCenter
        width: 80
    }

    QuietBox { anchors.fill: parent }
    Item {
        anchors.fill: parent
        anchors.leftMargin: Guide.space3
        anchors.rightMargin: Guide.space3

        ShrinkingLabel {
            id: heading
            color: Theme.color.tileHeaderFontColor
            font.bold: true
            font.pixelSize: Guide.headingText
            height: Guide.phone ? 36 : 28
            maxDisplayedLines: 1
            text: table.title
            verticalAlignment: Text.AlignVCenter
            width: parent.width
            y: Guide.phone ? 4 : 6
        }
        Points {
            id: points
            anchors.right: parent.right
            anchors.top: heading.bottom
            color: Theme.color.tileFontColor
            font.bold: true
            font.pixelSize: Guide.captionText
            text: Texts.get("BKFRating.Points")
        }
        Item {
            id: choice
            anchors.top: points.bottom
            height: Guide.phone ? 44 : 36
            width: parent.width

            ShrinkingLabel {
                anchors.left: parent.left
                anchors.right: choiceSum.left
                height: parent.height
                maxDisplayedLines: 1
                text: Texts.get("NVFlashCard.MultipleChoice")
                verticalAlignment: Text.AlignVCenter
            }
            Points {
                id: choiceSum
                anchors.right: parent.right
                height: parent.height
                text: table.choicePoints
            }
        }
        HDividingRule {
            anchors.top: choice.bottom
            width: parent.width
        }
        Item {
            id: open
            anchors.bottom: parent.bottom
            anchors.bottomMargin: total.height
            anchors.top: choice.bottom
            width: parent.width

            Column {
                anchors.left: parent.left
                anchors.right: openSum.left
                anchors.verticalCenter: parent.verticalCenter

                ShrinkingLabel {
                    maxDisplayedLines: 1
                    text: Texts.get("NVCommand.UnratedAnswered")
                    width: parent.width
                }
                ShrinkingLabel {
                    color: Theme.color.tileFontColor
                    font.pixelSize: Guide.captionText
                    maxDisplayedLines: 1
                    text: table.openRemark
                    width: parent.width
                }
            }
            Points {
                id: openSum
                anchors.right: parent.right
                height: parent.height
                text: table.openPoints
            }
        }
    }
    Rectangle {
        id: total
        anchors.bottom: parent.bottom
        color: Theme.color.themeFill
        height: Guide.phone ? 58 : 48
        radius: Guide.controlCorner
        width: parent.width

        Rectangle {
            color: parent.color
            height: parent.height / 2 // square corners above
            width: parent.width
        }
        ShrinkingLabel {
            anchors.fill: parent
            anchors.leftMargin: Guide.space3
            anchors.rightMargin: parent.width / 2
            color: Theme.color.themeHeaderFontColor
            font.bold: true
            maxDisplayedLines: 1
            text: Texts.get("BGQExamResult.PointsSum")
            verticalAlignment: Text.AlignVCenter
        }
        ShrinkingLabel {
            anchors.fill: parent
            anchors.leftMargin: parent.width / 2
            anchors.rightMargin: Guide.space3
            color: Theme.color.themeHeaderFontColor
            font.bold: true
            horizontalAlignment: Text.AlignRight
            maxDisplayedLines: 1
            text: table.sum
            verticalAlignment: Text.AlignVCenter
        }
    }
}
