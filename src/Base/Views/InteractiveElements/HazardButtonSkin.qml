import Varn.Components
import App.Buttons

/// A hazard's number, which draws itself.
PushSkin {
    property TouchButton hostComponent

    cornerRadius: height / 2
    implicitHeight: Guide.target
    implicitWidth: Guide.target
}
