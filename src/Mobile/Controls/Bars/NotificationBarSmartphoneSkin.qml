import QtQuick
import Varn.Components
import App.Bars

/// A notice on phones.
Skin {
    id: skin
    property alias btnAction: strip.btnAction
    property NotificationBar hostComponent
    property alias iconMask: strip.iconMask

    implicitHeight: strip.implicitHeight
    implicitWidth: strip.implicitWidth

    NotificationStrip {
        id: strip
        bar: skin.hostComponent
    }
}
