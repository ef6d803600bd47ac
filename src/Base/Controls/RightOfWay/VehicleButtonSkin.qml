import Varn.Components
import App.Buttons

/// Lies unseen over a vehicle: only the focus ring shows it.
PushSkin {
    property TouchButton hostComponent
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: Guide.target
}
