import QtQuick
import Varn.Components
import App.Dashboard
import App.Statistics

/// A mark for each of the exam's lines; a line without a result keeps its place.
ExamCell {
    id: cell
    property var lines: exam?.lines ?? []

    Repeater {
        model: cell.lines

        Item {
            id: place
            readonly property bool isCentered: parent?.column?.alignment === Text.AlignHCenter
            required property var modelData

            height: Guide.phone ? 38 : 24
            width: parent?.width ?? 0

            ResultMark {
                anchors.horizontalCenter: place.isCentered ? parent.horizontalCenter : undefined
                anchors.left: place.isCentered ? undefined : parent.left
                anchors.verticalCenter: parent.verticalCenter
                result: place.modelData.result
                spoken: Texts.get("BGQExamResult." + (result === "correct" ? "Passed" : "NotPassed"))
                visible: result !== ""
            }
        }
    }
}
