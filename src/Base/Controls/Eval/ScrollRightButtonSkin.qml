import Varn.Components
import App.PracticalModules

/// The arrow to the next question, which is the main action there.
PushSkin {
    id: skin
    property ScrollRightButton hostComponent

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.commandHeight
    implicitWidth: Math.round(1.7 * Guide.commandHeight)

    ArrowFace {
        isMainAction: true
        skin: skin
        source: "iconForward"
    }
}
