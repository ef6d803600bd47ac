import Varn.Components
import App.PracticalModules

PushSkin {
    id: skin
    property ScrollLeftButton hostComponent

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.commandHeight
    implicitWidth: Guide.commandHeight

    ArrowFace {
        skin: skin
        source: "iconBack"
    }
}
