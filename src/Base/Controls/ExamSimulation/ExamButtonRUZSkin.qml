import Varn.Components
import App.Buttons
import App.Exam

/// The labelled buttons of the partner's exam.
PushSkin {
    id: skin
    property CustomIconButton hostComponent
    property alias iconMask: face.icon
    property alias labelDisplay: face.label

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: Guide.phone ? 200 : 160
    opacity: on.disabled ? 0.5 : 1

    LabelledExamFace {
        id: face
        icon.fill: skin.hostComponent.iconColor
        isDown: skin.on.down
        isOver: skin.on.over
    }
}
