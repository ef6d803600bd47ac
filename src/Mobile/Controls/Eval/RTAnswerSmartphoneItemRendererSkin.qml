import QtQuick
import Varn.Components
import App.Design
import App.Eval
import App.Labels

/// The statement above its columns.
Skin {
    id: skin
    property RTAnswerItemRenderer hostComponent
    property alias labelDisplay: label
    readonly property alias radioGroup: ratings.group

    implicitHeight: column.implicitHeight + rule.height
    implicitWidth: 924

    Column {
        id: column
        width: parent.width

        ShrinkingLabel {
            id: label
            maxDisplayedLines: 2
            visible: text !== ""
            width: parent.width
        }
        RatingButtons {
            id: ratings
            anchors.right: parent.right
            height: Guide.target
            statement: label.text
        }
    }
    HDividingRule {
        id: rule
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
    }
}
