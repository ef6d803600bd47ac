import QtQuick
import Varn.Components
import App.Buttons
import App.Labels

/// The icon with its name.
Skin {
    id: skin
    property DashboardButton hostComponent
    property alias labelDisplay: label

    skinStates: "up over down disabled selected"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: plate.width + (label.text ? label.implicitWidth + 2 * Guide.space2 : 0)

    DashboardIcon {
        id: plate
        button: skin
    }
    ShrinkingLabel {
        id: label
        anchors.bottom: parent.bottom
        anchors.left: plate.right
        anchors.leftMargin: Guide.space2
        anchors.right: parent.right
        anchors.top: parent.top
        font.pixelSize: Guide.labelText
        maxDisplayedLines: 2
    }
}
