import QtQuick
import Varn.Components
import App.Buttons

/// The side menu's language row, which has an icon of its own.
Skin {
    id: skin
    property ApplicationMenuButton hostComponent
    property alias labelDisplay: row.label

    skinStates: "selected disabled down over up"
    implicitHeight: row.implicitHeight
    implicitWidth: row.implicitWidth
    opacity: on.disabled ? 0.5 : 1

    SideMenuRow {
        id: row
        anchors.fill: parent
        button: skin
        icon.source: "roruLanguage"
    }
}
