import QtQuick
import Varn.Components
import App.Eval
import App.Menus
import App.PracticalModules

/// How the student rates the training.
Page {
    Sample {
        title: "MCAnswerItemRenderer"
        MCAnswerItemRenderer {
            label: "Talking about real situations"
            width: 400
        }
    }
    Sample {
        title: "SCAnswerItemRenderer"
        SCAnswerItemRenderer {
            label: "On the internet"
            width: 400
        }
    }
    Sample {
        title: "RTAnswerItemRenderer"
        RTAnswerItemRenderer {
            label: "How your instructor explained things"
            skinClass: Guide.phone ? "RTAnswerSmartphoneItemRendererSkin" : ""
            width: 924
        }
    }
    Sample {
        title: "Eval/ScrollRightButtonSkin"
        ScrollRightButton {
            accessibleName: Texts.get("Command.Next")
            skinClass: "Eval/ScrollRightButtonSkin"
        }
    }
    Sample {
        title: "EvalTile"
        EvalTile { itemData: "Command.Eval" }
    }
}
