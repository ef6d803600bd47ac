import QtQuick
import Varn.Components
import App.ItemRenderers
import App.Labels
import App.Lessons
import App.Statistics

/// A tick or an empty ring, the topic, and below it the lessons to come.
Skin {
    id: skin
    property alias dateGroup: dates
    property TheoryLessonRenderer hostComponent
    property alias labelDisplay: title

    implicitHeight: Math.max(Guide.phone ? 68 : 48, column.height + 2 * Guide.space2)
    implicitWidth: 480

    RowBackground {}
    ResultMark {
        id: mark
        anchors.left: parent.left
        anchors.leftMargin: Guide.space3
        anchors.top: column.top
        anchors.topMargin: (title.height - height) / 2
        result: skin.hostComponent.attended ? "correct" : ""
        spoken: skin.hostComponent.attended ? Texts.get("Access.Done") : ""
    }
    Column {
        id: column
        anchors.left: mark.right
        anchors.leftMargin: Guide.space3
        anchors.right: times.left
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter

        ShrinkingLabel {
            id: title
            height: Math.max(mark.height, implicitHeight)
            maxDisplayedLines: 2
            width: parent.width
        }
        DataGroup {
            id: dates
            width: parent.width
        }
    }
    Label {
        id: times
        anchors.right: parent.right
        anchors.rightMargin: Guide.space4
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.tileFontColor
        font.pixelSize: Guide.labelText
        text: skin.hostComponent.times
    }
}
