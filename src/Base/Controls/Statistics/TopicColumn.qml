import QtQuick
import Varn.Components

/// One column of the topic statistic: a count, or the mark that says what is counted.
Item {
    id: column
    property alias count: count
    property bool isCaption: false
    property bool isFirst: false
    property alias result: count.result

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
    SpokenCount {
        id: count
        anchors.centerIn: parent
        visible: !column.isCaption
    }
    Loader {
        anchors.centerIn: parent

        Component.onCompleted: {
            if (column.isCaption)
                setSource("ResultMark.qml", { implicitHeight: Guide.phone ? 34 : 22, result: column.result })
        }
    }
}
