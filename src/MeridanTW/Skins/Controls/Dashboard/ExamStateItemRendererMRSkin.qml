import QtQuick
import Varn.Components
import App.Dashboard
import App.Labels
import App.Statistics

/// The kind above the classes, the points, and the marks of the classes.
ExamRow {
    id: skin
    property ExamStateItemRendererMR hostComponent

    btnReview.anchors.rightMargin: Guide.space3
    btnReview.width: Guide.phone ? 76 : 56
    contentHeight: Math.max(kind.height, marks.height)
    dateWidth: Guide.phone ? 186 : 116 // the kind takes what the date leaves of its column
    renderer: hostComponent

    Column {
        id: kind
        anchors.left: parent.left
        anchors.leftMargin: skin.dateWidth
        anchors.verticalCenter: parent.verticalCenter
        width: skin.dateColumnWidth + skin.typeColumnWidth - skin.dateWidth

        ShrinkingLabel {
            font.bold: skin.hostComponent.isForcedExam
            font.pixelSize: skin.lineSize
            maxDisplayedLines: 1
            text: Texts.get(skin.hostComponent.isForcedExam ? "Common.Exam" : "BasicMenu.TestSimulation")
            width: parent.width
        }
        ShrinkingLabel {
            color: Theme.color.tileFontColor
            font.pixelSize: Guide.labelText
            maxDisplayedLines: 1
            text: skin.hostComponent.classes
            visible: text !== ""
            width: parent.width
        }
    }
    ShrinkingLabel {
        id: points
        anchors.left: kind.right
        anchors.verticalCenter: parent.verticalCenter
        font.pixelSize: skin.lineSize
        horizontalAlignment: Text.AlignRight
        maxDisplayedLines: 1
        text: skin.hostComponent.points
        width: skin.errorPointColumnWidth - Guide.space3
    }
    Column {
        id: marks
        anchors.left: points.right
        anchors.leftMargin: Guide.space3 + (skin.resultColumnWidth - width) / 2
        anchors.verticalCenter: parent.verticalCenter
        spacing: 2

        Repeater {
            model: skin.hostComponent.lines.filter(line => line.result)

            ResultMark {
                required property var modelData

                implicitHeight: Guide.mark
                result: modelData.result
                spoken: Texts.get("BGQExamResult." + (result === "correct" ? "Passed" : "NotPassed"))
            }
        }
    }
}
