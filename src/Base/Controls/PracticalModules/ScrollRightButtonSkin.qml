import Varn.Components
import App.PracticalModules

PushSkin {
    id: skin
    property ScrollRightButton hostComponent

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.commandHeight
    implicitWidth: Guide.commandHeight

    ArrowFace {
        isMainAction: skin.hostComponent?.isMainAction ?? false
        skin: skin
        source: "iconNext"
    }
}
