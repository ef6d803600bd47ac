import QtQuick
import Varn.Components
import App.Dashboard
import App.Labels
import App.Statistics

/// A line for each class: its name, its error points and its mark.
ExamRow {
    id: skin
    property ExamStateItemRenderer hostComponent
    readonly property int linePitch: Guide.phone ? 38 : 24

    contentHeight: lines.height
    dateWidth: hostComponent.columns.dateColumnWidth
    renderer: hostComponent

    Row {
        anchors.left: parent.left
        anchors.leftMargin: skin.dateWidth - width - Guide.space2
        anchors.verticalCenter: parent.verticalCenter
        spacing: Guide.space1

        SWFSymbol {
            fill: Theme.color.tileFontColor
            height: Guide.markIcon
            source: "dashboardMockExam"
            visible: skin.hostComponent.isMockExam
        }
        SWFSymbol {
            fill: Theme.color.tileFontColor
            height: Guide.markIcon
            source: "dashboardForcedExam"
            visible: skin.hostComponent.isForcedExam
        }
    }
    Column {
        id: lines
        anchors.left: parent.left
        anchors.leftMargin: skin.dateWidth
        anchors.verticalCenter: parent.verticalCenter

        Repeater {
            model: skin.hostComponent.lines

            Row {
                id: line
                required property var modelData

                height: skin.linePitch

                ShrinkingLabel {
                    font.pixelSize: skin.lineSize
                    height: parent.height
                    maxDisplayedLines: 1
                    text: line.modelData.name || Texts.get("RORU.BasicKnowledge")
                    width: skin.hostComponent.columns.classColumnWidth
                }
                ShrinkingLabel {
                    font.pixelSize: skin.lineSize
                    height: parent.height
                    maxDisplayedLines: 1
                    text: line.modelData.errorPoints
                    width: skin.hostComponent.columns.errorPointColumnWidth
                }
                ResultMark {
                    anchors.verticalCenter: parent.verticalCenter
                    implicitHeight: skin.linePitch - Guide.space1
                    opacity: result ? 1 : 0 // the basic knowledge has no mark of its own
                    result: line.modelData.result
                }
            }
        }
    }
}
