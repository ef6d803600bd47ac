import QtQuick
import Varn.Components
import App.FormControls
import App.Voting

Page {
    Sample {
        showsFocus: true
        title: "MultipleChoiceAnswerSkin"
        CheckBox {
            label: Texts.get("Voting.LoginHint2")
            skinClass: "Voting/MultipleChoiceAnswerSkin"
            width: Guide.phone ? 500 : 400
        }
    }
    Sample {
        title: "SingleChoiceAnswerSkin"
        CheckBox {
            label: Texts.get("Voting.LoginHint2")
            skinClass: "SingleChoiceAnswerSkin"
            width: Guide.phone ? 500 : 400
        }
    }
    Sample {
        title: "SortAnswerItemRenderer"
        SortAnswerItemRenderer {
            label: Texts.get("Voting.PCPModuleName")
            width: Guide.phone ? 500 : 400
        }
    }
    Sample {
        title: "LoginCodeSkin"
        TextField {
            accessibleName: Texts.get("Voting.LoginHintWithBlendedLearning")
            skinClass: "LoginCodeSkin"
            text: "birch7"
        }
    }
}
