import QtQuick
import Varn.Components
import App.FormControls
import App.Scrollers

/// The headers stay where they are while the rows scroll.
Skin {
    id: skin
    property DataGrid hostComponent
    property alias grid: grid

    skinStates: "normal disabled"
    implicitHeight: columnHeaderGroup.height + 3 * Guide.buttonHeight
    implicitWidth: 10 * Guide.target
    opacity: on.disabled ? 0.5 : 1

    Rectangle {
        anchors.fill: parent
        color: Theme.color.tileHeaderBackgroundFill
    }
    Rectangle {
        id: columnHeaderGroup
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        color: Theme.color.questionBackgroundFill
        height: Guide.phone ? 36 : 28

        GridCells {
            bold: true
            columnWidths: skin.hostComponent.columnWidths
            fontSize: Guide.captionText
            texts: skin.hostComponent.headerTexts
        }
    }
    Scroller {
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: columnHeaderGroup.bottom

        DataGroup {
            id: grid
            itemRenderer: "DataGridRow"
        }
    }
}
