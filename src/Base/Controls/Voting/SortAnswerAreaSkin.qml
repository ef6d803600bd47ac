import QtQuick
import Varn.Components
import App.Voting

Skin {
    id: skin
    property alias cntAnswers: answers
    property SortAnswerArea hostComponent

    implicitHeight: Guide.phone ? 330 : 264
    implicitWidth: Guide.phone ? 500 : 620

    AnswerAreaFrame {
        anchors.fill: parent
        title: Texts.get("Voting.SingleAnswerAreaTitle")

        Rectangle {
            color: Theme.color.questionBackgroundFill
            height: answers.height + 2 * Guide.space2
            radius: Guide.controlCorner

            DragGroup {
                id: answers
                anchors.left: parent.left
                anchors.margins: Guide.space2
                anchors.right: parent.right
                anchors.top: parent.top
                dropIndicator: "DragGroupDropIndicator"
                layout: ListLayout { gap: Guide.phone ? Guide.space2 : 6 }
            }
        }
    }
}
