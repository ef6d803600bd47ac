import Varn.Components
import App.Register

/// The new account is there.
Skin {
    property RegisterResult hostComponent

    implicitHeight: Guide.phone ? 570 : 384
    implicitWidth: Guide.phone ? 960 : 757

    ResultStep {}
}
