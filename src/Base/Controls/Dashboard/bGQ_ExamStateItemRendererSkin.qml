import QtQuick
import Varn.Components
import App.Dashboard
import App.Labels
import App.Statistics

/// Which exam it was, its points and its marks: a line for each rating.
ExamRow {
    id: skin
    property BGQ_ExamStateItemRenderer hostComponent

    contentHeight: Math.max(points.height, marks.height)
    dateWidth: dateColumnWidth + Guide.space6
    renderer: hostComponent

    ShrinkingLabel {
        id: label
        anchors.left: parent.left
        anchors.leftMargin: skin.dateWidth
        anchors.verticalCenter: parent.verticalCenter
        font.pixelSize: skin.lineSize
        maxDisplayedLines: 1
        text: skin.hostComponent.label
        width: skin.classColumnWidth - Guide.space6
    }
    Column {
        id: points
        anchors.left: label.right
        anchors.verticalCenter: parent.verticalCenter
        width: skin.errorPointColumnWidth

        Repeater {
            model: skin.hostComponent.points

            ShrinkingLabel {
                required property string modelData

                font.pixelSize: Guide.phone ? 28 : 16
                height: Guide.phone ? 38 : 24
                horizontalAlignment: Text.AlignRight
                maxDisplayedLines: 1
                rightPadding: Guide.space3
                text: modelData
                width: parent?.width ?? 0
            }
        }
    }
    Column {
        id: marks
        anchors.left: points.right
        anchors.verticalCenter: parent.verticalCenter

        Repeater {
            // Where one line tells the points, a mark that is still to come needs no place.
            model: skin.hostComponent.lines.filter(line => line.result || skin.hostComponent.points.length > 1)

            Item {
                id: place
                required property var modelData

                height: Guide.phone ? 38 : 24
                width: mark.width

                ResultMark {
                    id: mark
                    anchors.verticalCenter: parent.verticalCenter
                    result: place.modelData.result
                    spoken: Texts.get("BGQExamResult." + (result === "correct" ? "Passed" : "NotPassed"))
                    visible: result !== ""
                }
            }
        }
    }
}
