import QtQuick
import Varn.Components
import App.Buttons

/// A row of the phone's side menu.
Skin {
    id: skin
    property ApplicationMenuButton hostComponent
    property alias iconMask: row.icon
    property alias labelDisplay: row.label

    skinStates: "selected disabled down over up"
    implicitHeight: row.implicitHeight
    implicitWidth: row.implicitWidth
    opacity: on.disabled ? 0.5 : 1

    SideMenuRow {
        id: row
        anchors.fill: parent
        button: skin
        endRoom: skin.hostComponent.endRoom
        label.fontSizeMode: Text.HorizontalFit
        label.minimumPixelSize: Guide.captionText

        NotificationMark {
            parent: row.icon
            visible: skin.hostComponent.showNotification
        }
    }
}
