import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Labels
import App.PracticeStatus

/// The picture with the tools beside it, and the solution over its lower edge.
Skin {
    id: skin
    property alias btnEraser: eraser.tool
    property alias btnEraserUndo: eraser.undo
    property alias btnFinal: showSolution
    property alias btnMagicWand: magicWand.tool
    property alias btnMagicWandUndo: magicWand.undo
    property alias btnTorch: torch.tool
    property alias btnTorchUndo: torch.undo
    property alias ctlImage: picture
    property alias grpDrawingArea: area
    property SmartQuestionHelpPopUpElement hostComponent
    property alias txtInstruction: instruction
    property alias txtSolution: solution

    skinStates: "help helpAndEraser:eraserStates helpAndMagicWand:magicWandStates helpAndTorch:torchStates \
                 helpAndEraserAndMagicWand:eraserStates,magicWandStates helpAndEraserAndTorch:eraserStates,torchStates \
                 helpAndMagicWandAndTorch:magicWandStates,torchStates \
                 helpAndEraserAndMagicWandAndTorch:eraserStates,magicWandStates,torchStates"
    implicitHeight: 498
    implicitWidth: 1032

    Rectangle {
        anchors.fill: picture
        color: Theme.color.questionBackgroundFill
    }
    RubbedPicture {
        id: picture
        anchors.left: parent.left
        anchors.top: parent.top
        anchors.topMargin: Guide.cardPadding
        height: Math.min(parent.height - Guide.cardPadding, 498)
        width: height * 4 / 3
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
    }
    Card {
        id: solution
        property alias text: solutionText.text

        anchors.bottom: picture.bottom
        anchors.left: picture.left
        anchors.margins: Guide.space3
        anchors.right: picture.right
        height: solutionText.height + 2 * Guide.space4
        radius: Guide.controlCorner

        SWFSymbol {
            id: tick
            anchors.left: parent.left
            anchors.leftMargin: Guide.space4
            anchors.verticalCenter: parent.verticalCenter
            fill: Theme.color.themeFill
            height: Guide.icon
            source: "iconSolution"
        }
        Label {
            id: solutionText
            anchors.left: tick.right
            anchors.leftMargin: Guide.space4
            anchors.right: parent.right
            anchors.rightMargin: Guide.space4
            anchors.verticalCenter: parent.verticalCenter
            color: Theme.color.tileDarkFontColor
            font.pixelSize: Guide.bodyText
            wrapMode: Text.Wrap
        }
    }

    Column {
        anchors.left: picture.right
        anchors.leftMargin: Guide.space5
        anchors.right: parent.right
        anchors.top: picture.top
        spacing: Guide.space2

        Label {
            id: instruction
            color: Theme.color.tileHeaderFontColor
            font.bold: true
            font.pixelSize: Guide.headingText
            width: parent.width
            wrapMode: Text.Wrap
        }
        ShrinkingLabel {
            color: Theme.color.tileFontColor
            font.pixelSize: Guide.captionText
            text: Texts.get("SmartQuestionHelp.Task")
            width: parent.width
        }
        PatternDivider { width: parent.width }
        ToolPair {
            id: eraser
            tool.iconSource: "iconEraser"
            tool.label: Texts.get("SmartQuestionHelp.Eraser")
            undo.iconSource: "iconBrush"
            undo.label: Texts.get("SmartQuestionHelp.EraserUndo")
            visible: skin.on.eraserStates
            width: parent.width
        }
        ToolPair {
            id: magicWand
            tool.iconSource: "iconMagicWand"
            tool.label: Texts.get("SmartQuestionHelp.MagicWand")
            undo.iconSource: "iconMagicWandUndo"
            undo.label: Texts.get("SmartQuestionHelp.MagicWandUndo")
            visible: skin.on.magicWandStates
            width: parent.width
        }
        ToolPair {
            id: torch
            tool.iconSource: "iconTorch"
            tool.label: Texts.get("SmartQuestionHelp.Torch")
            undo.iconSource: "iconTorchDarken"
            undo.label: Texts.get("SmartQuestionHelp.TorchUndo")
            visible: skin.on.torchStates
            width: parent.width
        }
    }
    IconToolButton {
        id: showSolution
        anchors.bottom: picture.bottom
        anchors.left: picture.right
        anchors.leftMargin: Guide.space5
        anchors.right: parent.right
        iconSource: "iconSolution"
        label: Texts.get("SmartQuestionHelp.Final")
        skinClass: "SolutionButtonSkin"
    }
}
