import Varn.Components
import App.Buttons

/// The icon alone.
Skin {
    id: skin
    property DashboardButton hostComponent

    skinStates: "up over down disabled selected"
    cornerRadius: Guide.controlCorner
    implicitHeight: plate.implicitHeight
    implicitWidth: plate.implicitWidth

    DashboardIcon {
        id: plate
        anchors.fill: parent
        button: skin
    }
}
