import QtQuick
import Varn.Components
import App.Design
import App.Labels
import App.Lessons
import App.Statistics

/// A card with a gauge.
Skin {
    id: skin
    property TheoryLessonClassFeedbackRenderer hostComponent
    property alias labelDisplay: title

    implicitHeight: column.height + 2 * Guide.space3
    implicitWidth: 228

    QuietBox { anchors.fill: parent }
    Column {
        id: column
        anchors.left: parent.left
        anchors.margins: Guide.space3
        anchors.right: parent.right
        anchors.top: parent.top

        ShrinkingLabel {
            id: title
            font.bold: true
            horizontalAlignment: Text.AlignHCenter
            maxDisplayedLines: 1
            width: parent.width
        }
        Item {
            anchors.horizontalCenter: parent.horizontalCenter
            height: ring.height / 2 + Guide.space1
            width: ring.width

            // It runs down its right side: a quarter turn back makes it an arch.
            TheoryPercentageHalfRing {
                id: ring
                height: width
                percentage: skin.hostComponent.percentage
                rotation: -90
                width: Guide.phone ? 108 : 80
            }
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Guide.space2

            Label {
                id: count
                color: Theme.color.themeFontColor
                font.bold: true
                font.pixelSize: Guide.titleText
                text: skin.hostComponent.lessonCount
            }
            Label {
                anchors.baseline: count.baseline
                font.pixelSize: Guide.labelText
                text: Texts.get("TheoryLesson.Attended")
            }
        }
        ShrinkingLabel {
            color: Theme.color.tileFontColor
            font.pixelSize: Guide.captionText
            horizontalAlignment: Text.AlignHCenter
            maxDisplayedLines: 1
            text: skin.hostComponent.minimum
            width: parent.width
        }
    }
}
