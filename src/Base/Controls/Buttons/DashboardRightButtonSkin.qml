import QtQuick
import Varn.Components
import App.Buttons

/// The icon, or in its place what the button has to show.
Skin {
    id: skin
    property DashboardRightButton hostComponent
    property alias statisticContainer: container

    skinStates: "up over down disabled selected"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: Guide.headerButton
    opacity: on.disabled ? 0.5 : 1

    ActionIcon {
        anchors.centerIn: parent
        button: skin
        source: "iconProgress"
    }
    Item {
        id: container
        anchors.fill: parent
    }
}
