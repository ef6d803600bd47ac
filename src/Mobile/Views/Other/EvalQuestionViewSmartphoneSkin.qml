import Varn.Components
import App.Buttons
import App.Eval

/// A question of a questionnaire from edge to edge, with named buttons to the others.
EvalQuestionScreen {
    id: skin
    property alias btnBack: back
    property alias btnNext: next
    property EvalQuestionView hostComponent

    implicitHeight: 570
    implicitWidth: 960
    mcGroup.itemRenderer: "MCAnswerItemRenderer"
    rtGroup.itemRenderer: "RTAnswerSmartphoneItemRenderer"
    scGroup.itemRenderer: "SCAnswerItemRenderer"

    CommandButton {
        id: back
        label: Texts.get("Command.Back")
        skinClass: "LabelledCommandButtonSkin"
        width: 160
    }
    CommandDefaultButton {
        id: next
        label: Texts.get("Command.Next")
        skinClass: "LabelledDefaultButtonSkin"
        width: 160
    }
}
