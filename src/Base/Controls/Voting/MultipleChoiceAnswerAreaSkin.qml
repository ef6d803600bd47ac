import QtQuick
import Varn.Components
import App.FormControls
import App.Voting

Skin {
    id: skin
    property MultipleChoiceAnswerArea hostComponent
    property alias answerSkin: frame.answerSkin
    property alias cntAnswers: answers
    property alias fctMultipleChoiceAnswer: answer
    property alias title: frame.title

    implicitHeight: Guide.phone ? 330 : 264
    implicitWidth: Guide.phone ? 500 : 620

    AnswerAreaFrame {
        id: frame
        property string answerSkin: "Voting/MultipleChoiceAnswerSkin"
        anchors.fill: parent
        title: Texts.get("Voting.AnswerAreaTitle")

        Column {
            id: answers
            spacing: Guide.phone ? Guide.space2 : 6
        }
    }
    Component {
        id: answer

        CheckBox {
            skinClass: frame.answerSkin
            width: parent?.width ?? 0
        }
    }
}
