import QtQuick
import Varn.Components
import App.FormControls
import App.Voting

Skin {
    id: skin
    property alias cntAnswers: answers
    property alias fctMultipleChoiceAnswer: answer
    property SingleChoiceAnswerArea hostComponent

    implicitHeight: Guide.phone ? 330 : 264
    implicitWidth: Guide.phone ? 500 : 620

    AnswerAreaFrame {
        anchors.fill: parent
        title: Texts.get("Voting.SingleAnswerAreaTitle")

        ChoiceColumn { id: answers }
    }
    Component {
        id: answer

        CheckBox {
            singleChoice: true
            skinClass: "SingleChoiceAnswerSkin"
            width: parent?.width ?? 0
        }
    }
}
