import Varn.Components

/// Nothing to see: the button lies over others and takes their taps.
PushSkin {
    property PushButton hostComponent

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: Guide.target
}
