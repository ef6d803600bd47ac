import QtQuick
import Varn.Components
import App.Bars

/// Why a log-in did not work, on this edition's tablets: the text alone.
Skin {
    id: skin
    property alias btnAction: notice.btnAction
    property ValidationNotificationBar hostComponent

    skinStates: "Default Info"
    implicitHeight: notice.implicitHeight
    implicitWidth: notice.implicitWidth

    ValidationNotice {
        id: notice
        bar: skin.hostComponent
        hasInfo: skin.on.Info
    }
}
