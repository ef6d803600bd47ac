import QtQuick
import Varn.Components
import App.Eval
import App.Labels

/// The statement, and its columns beside it.
Skin {
    id: skin
    property RTAnswerItemRenderer hostComponent
    property alias labelDisplay: label
    readonly property alias radioGroup: ratings.group

    implicitHeight: 54
    implicitWidth: 900

    ShrinkingLabel {
        id: label
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: ratings.left
        anchors.rightMargin: Guide.space3
        anchors.top: parent.top
        maxDisplayedLines: 2
    }
    RatingButtons {
        id: ratings
        anchors.right: parent.right
        height: parent.height
        statement: label.text
    }
    Rectangle {
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        antialiasing: true
        color: Theme.color.buttonBorderFill
        height: Guide.line
    }
}
