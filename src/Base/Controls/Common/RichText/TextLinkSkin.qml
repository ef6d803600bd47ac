import Varn.Components

/// The text below shows the link; only the ring of the keyboard is added.
PushSkin {
    property PushButton hostComponent

    cornerRadius: Guide.space1
    implicitHeight: Guide.bodyText
    implicitWidth: Guide.target
}
