import QtQuick
import Varn.Components
import App.Design
import App.PracticeStatus

/// The picture on the whole screen, the tools at its side and the texts over it.
Skin {
    id: skin
    property alias btnEraser: eraser
    property alias btnEraserUndo: eraserUndo
    property alias btnFinal: solution
    property alias btnMagicWand: magicWand
    property alias btnMagicWandUndo: magicWandUndo
    property alias btnTorch: torch
    property alias btnTorchUndo: torchUndo
    property alias ctlImage: picture
    property alias grpDrawingArea: area
    property SmartQuestionHelpPopUpElement hostComponent

    function hideTexts() {
        infoOverlay.hide();
        if (solution.shown)
            solution.hide();
    }

    skinStates: "help helpAndEraser:eraserStates helpAndMagicWand:magicWandStates helpAndTorch:torchStates \
                 helpAndEraserAndMagicWand:eraserStates,magicWandStates helpAndEraserAndTorch:eraserStates,torchStates \
                 helpAndMagicWandAndTorch:magicWandStates,torchStates \
                 helpAndEraserAndMagicWandAndTorch:eraserStates,magicWandStates,torchStates"
    implicitHeight: 640
    implicitWidth: 960

    Rectangle {
        anchors.fill: picture
        color: Theme.color.questionBackgroundFill
    }
    RubbedPicture {
        id: picture
        anchors.left: parent.left
        anchors.leftMargin: Guide.margin
        anchors.verticalCenter: parent.verticalCenter
        height: width * 3 / 4
        width: Math.min(824, parent.width - 136)
    }
    MissingPicture {
        anchors.fill: picture
        visible: skin.hostComponent.hasFailed
    }
    Item {
        anchors.fill: picture

        RoundedCorners {}
    }
    DrawingArea {
        id: area
        anchors.fill: picture
        onPressed: skin.hideTexts()
    }
    SmartQuestionHelpInfoOverlay {
        id: infoOverlay
        anchors.left: picture.left
        anchors.margins: Guide.space3
        anchors.right: picture.right
        anchors.top: picture.top
    }
    Column {
        anchors.right: parent.right
        anchors.rightMargin: Guide.margin
        anchors.top: parent.top
        anchors.topMargin: 84 // below the cross of the window
        spacing: Guide.targetGap

        HelpTool {
            id: eraser
            accessibleName: Texts.get("SmartQuestionHelp.Eraser")
            iconSource: "iconEraser"
            shown: skin.on.eraserStates
            onPressed: skin.hideTexts()
        }
        HelpTool {
            id: eraserUndo
            accessibleName: Texts.get("SmartQuestionHelp.EraserUndo")
            iconSource: "iconBrush"
            shown: skin.on.eraserStates
            onPressed: skin.hideTexts()
        }
        HelpTool {
            id: magicWand
            accessibleName: Texts.get("SmartQuestionHelp.MagicWand")
            iconSource: "iconMagicWand"
            shown: skin.on.magicWandStates
            onPressed: skin.hideTexts()
        }
        HelpTool {
            id: magicWandUndo
            accessibleName: Texts.get("SmartQuestionHelp.MagicWandUndo")
            iconSource: "iconMagicWandUndo"
            shown: skin.on.magicWandStates
            onPressed: skin.hideTexts()
        }
        HelpTool {
            id: torch
            accessibleName: Texts.get("SmartQuestionHelp.Torch")
            iconSource: "iconTorch"
            shown: skin.on.torchStates
            onPressed: skin.hideTexts()
        }
        HelpTool {
            id: torchUndo
            accessibleName: Texts.get("SmartQuestionHelp.TorchUndo")
            iconSource: "iconTorchDarken"
            shown: skin.on.torchStates
            onPressed: skin.hideTexts()
        }
    }
    SmartQuestionSolutionInfoOverlay {
        id: solution
        anchors.bottom: picture.bottom
        anchors.left: picture.left
        anchors.margins: Guide.space3
        anchors.right: picture.right
    }
}
