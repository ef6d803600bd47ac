import QtQuick
import Varn.Components
import App.Menus

/// Both tiles share the phone's width.
Skin {
    property FinalStepView hostComponent

    implicitHeight: 546
    implicitWidth: 936

    Row {
        id: tiles
        anchors.left: parent.left
        anchors.right: parent.right
        spacing: Guide.space3

        GuidedExamSimulationTile {
            id: guidedExamSimulationSmartphoneTile
            itemData: "BasicMenu.TestSimulation"
            width: (tiles.width - tiles.spacing) / 2
        }
        GuidedFlashCardTile {
            itemData: "BasicMenu.FlashCard"
            width: guidedExamSimulationSmartphoneTile.width
        }
    }
}
