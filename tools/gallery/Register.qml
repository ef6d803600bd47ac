import QtQuick
import Varn.Components
import App.Register

/// Each step of the wizard that creates an account: this edition's, then what others choose on the way.
Page {
    id: page

    component Step: RegisterBox {
        property string stage

        height: Guide.phone ? 640 : 448
        width: Guide.phone ? 960 - 2 * Guide.margin : 757
        Component.onCompleted: skin.setCurrentState(stage)
    }
    component EditionStep: RegisterBoxMR {
        property string stage

        height: Guide.phone ? 640 : 448
        width: Guide.phone ? 960 - 2 * Guide.margin : 757
        Component.onCompleted: skin.setCurrentState(stage)
    }

    EditionStep { stage: "RegStage2" }
    EditionStep { stage: "RegStage7" }
    EditionStep { stage: "RegStage8" }
    EditionStep { stage: "RegStage9" }
    Step { stage: "RegStage2" }
    Step { stage: "RegStage3" }
    Step { stage: "RegStage4" }
    Step { stage: "RegStage5" }
    Step { stage: "RegStage6" }
}
