import QtQuick
import Varn.Components

/// One column of the topic statistic: a count, or the mark that says what is counted.
Item {
    id: column
    property alias count: count
    property bool isCaption: false
    property bool isFirst: false
    property alias result: mark.result

    height: Guide.phone ? 44 : 32

    Rectangle {
        anchors.left: parent.left
        anchors.verticalCenter: parent.verticalCenter
        antialiasing: true
        color: Theme.color.buttonBorderFill
        height: parent.height - Guide.space2
        visible: !column.isFirst && !column.isCaption
        width: Guide.line
    }
    Label {
        id: count
        anchors.centerIn: parent
        spoken: text + " " + (mark.spoken || Texts.get(column.result === "open" ? "NVLearningState.UnratedAnswered"
                                                                             : "LearningState.Unanswered"))
        visible: !column.isCaption
    }
    ResultMark {
        id: mark
        anchors.centerIn: parent
        implicitHeight: Guide.phone ? 34 : 22
        visible: column.isCaption
    }
}
