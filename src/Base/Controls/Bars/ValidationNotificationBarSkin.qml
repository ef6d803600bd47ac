import QtQuick
import Varn.Components
import App.Bars

/// Why a log-in did not work, on tablets and desktops.
Skin {
    id: skin
    property alias btnAction: notice.btnAction
    property ValidationNotificationBar hostComponent
    property alias iconMask: notice.iconMask

    skinStates: "Default Info"
    implicitHeight: notice.implicitHeight
    implicitWidth: notice.implicitWidth

    ValidationNotice {
        id: notice
        bar: skin.hostComponent
        hasInfo: skin.on.Info
        hasIcon: true
    }
}
