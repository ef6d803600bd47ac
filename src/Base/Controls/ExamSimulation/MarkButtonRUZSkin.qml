import Varn.Components
import App.Exam

/// Marks the question of the partner's exam, and says what a tap does.
PushSkin {
    id: skin
    property StateButton hostComponent
    property alias iconMask: face.icon
    property alias labelDisplay: face.label

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.commandHeight
    implicitWidth: Guide.phone ? 200 : 170

    LabelledExamFace {
        id: face
        icon.fill: skin.hostComponent.color
        icon.source: skin.hostComponent.isMarked ? "iconQuestionMark" : "iconQuestionUnmarked"
        isDown: skin.on.down
        isOver: skin.on.over
    }
}
