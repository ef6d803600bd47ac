import QtQuick
import Varn.Components
import App.Design
import App.Calendar

Skin {
    id: skin
    property DropdownRenderer hostComponent

    skinStates: "normal hovered down selected downAndSelected"
    implicitHeight: row.implicitHeight
    implicitWidth: row.implicitWidth

    ListRow {
        id: row
        anchors.fill: parent
        chosen: skin.on.selected || skin.on.downAndSelected
        down: skin.on.down || skin.on.downAndSelected
        hovered: skin.on.hovered
        iconSource: skin.hostComponent.iconSource
        info: skin.hostComponent.info
        title: skin.hostComponent.label
    }
}
