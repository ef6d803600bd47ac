import QtQuick
import Varn.Components
import App.Labels
import App.Voting

/// An input with a text beside it, if there is any.
Skin {
    id: skin
    property alias answerInput: input
    property alias answerTextDisplay: unit
    property TextAnswerArea hostComponent

    implicitHeight: Guide.phone ? 330 : 264
    implicitWidth: Guide.phone ? 500 : 620

    AnswerAreaFrame {
        anchors.fill: parent
        title: Texts.get("Voting.SingleAnswerAreaTitle")

        Item {
            height: input.height

            TextField {
                id: input
                accessibleName: Texts.get("Voting.SingleAnswerAreaTitle")
                anchors.left: parent.left
                anchors.right: unit.left
                anchors.rightMargin: unit.text ? Guide.space4 : 0
                height: Guide.phone ? 72 : 56
            }
            ShrinkingLabel {
                id: unit
                anchors.right: parent.right
                anchors.verticalCenter: input.verticalCenter
                color: Theme.color.questionFontColor
                font.pixelSize: Guide.bodyText
                maxDisplayedLines: 2
                width: text ? Math.min(implicitWidth, parent.width / 2) : 0
            }
        }
    }
}
