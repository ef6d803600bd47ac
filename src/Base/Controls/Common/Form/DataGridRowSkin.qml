import QtQuick
import Varn.Components
import App.FormControls

/// The selected row has a tint and a bar at its start.
Skin {
    id: skin
    property DataGridRow hostComponent

    skinStates: "normal hovered selected down"
    implicitHeight: Guide.phone ? 68 : 48
    implicitWidth: 200

    Rectangle {
        anchors.fill: parent
        color: skin.on.down ? Theme.color.questionMCBackgroundFill_Down
             : skin.on.selected ? Qt.tint(Theme.color.tileHeaderBackgroundFill,
                                          Qt.alpha(Theme.color.themeFill, 0.1))
             : skin.on.hovered ? Theme.color.questionBackgroundFill : Theme.color.tileHeaderBackgroundFill
    }
    Rectangle {
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.top: parent.top
        color: Theme.color.themeFill
        visible: skin.hostComponent.selected
        width: Guide.space1
    }
    GridCells {
        bold: skin.hostComponent.bold
        columnWidths: skin.hostComponent.columnWidths
        texts: skin.hostComponent.texts
    }
    Rectangle {
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        color: Theme.color.toolButtonBackgroundFill
        height: Guide.line
    }
}
