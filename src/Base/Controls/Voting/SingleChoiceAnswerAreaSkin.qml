import Varn.Components
import App.Voting

MultipleChoiceAnswerAreaSkin {
    answerSkin: "SingleChoiceAnswerSkin"
    title: Texts.get("Voting.SingleAnswerAreaTitle")
}
