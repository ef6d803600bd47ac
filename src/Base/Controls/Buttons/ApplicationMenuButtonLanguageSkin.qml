import QtQuick
import Varn.Components
import App.Buttons

/// The language entry, which has an icon of its own.
Skin {
    id: skin
    property ApplicationMenuButton hostComponent
    property alias icon: entry.icon
    property alias labelDisplay: entry.label

    skinStates: "selected disabled down over up"
    cornerRadius: Guide.controlCorner
    implicitHeight: entry.implicitHeight
    implicitWidth: entry.implicitWidth
    opacity: on.disabled ? 0.5 : 1

    MenuEntry {
        id: entry
        anchors.fill: parent
        button: skin
        icon.source: "roruLanguage"
    }
}
