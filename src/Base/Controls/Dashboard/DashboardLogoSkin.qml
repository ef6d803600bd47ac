import Varn.Components
import App.Buttons

/// The product's logo; a tap on it leads back.
PushSkin {
    property alias graphic: graphic
    property IconButton hostComponent

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: Guide.target

    SWFSymbol {
        id: graphic
        anchors.fill: parent
    }
}
