import Varn.Components
import App.Eval
import App.PracticalModules

/// A question of a questionnaire on a card, with arrows to the others.
EvalQuestionScreen {
    id: skin
    property alias btnBack: back
    property alias btnNext: next
    property EvalQuestionView hostComponent

    implicitHeight: 446
    implicitWidth: 1024
    mcGroup.itemRenderer: "MCAnswerItemRenderer"
    rtGroup.itemRenderer: "RTAnswerItemRenderer"
    scGroup.itemRenderer: "SCAnswerItemRenderer"

    ScrollLeftButton {
        id: back
        accessibleName: Texts.get("Access.PreviousQuestion")
    }
    ScrollRightButton {
        id: next
        accessibleName: Texts.get("Command.Next")
        skinClass: "Eval/ScrollRightButtonSkin"
    }
}
