import QtQuick
import Varn.Components
import App.FormControls
import App.ItemRenderers

/// The selected row has a tint and a bar at its start.
Skin {
    id: skin
    property DataGridRow hostComponent

    skinStates: "normal hovered selected down"
    implicitHeight: Guide.phone ? 68 : 48
    implicitWidth: 200

    RowBackground {
        chosen: skin.hostComponent.selected
        down: skin.on.down
        hovered: skin.on.hovered
    }
    GridCells {
        bold: skin.hostComponent.bold
        columnWidths: skin.hostComponent.columnWidths
        texts: skin.hostComponent.texts
    }
}
