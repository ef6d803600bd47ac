import QtQuick
import Varn.Components
import App.Buttons
import App.Labels
import App.PracticeStatus

/// A picture above the congratulation and the way on.
Skin {
    id: skin
    property alias btnContinueGuidedLearnpath: next
    property alias congratulationImage: picture
    property GuidedFinishStatus hostComponent
    property alias lblContinueHint: hint
    property alias lblFinishSubtitle: subtitle
    property alias lblFinishTitle: title

    implicitHeight: 446
    implicitWidth: 502

    FailsafeImage {
        id: picture
        anchors.bottom: texts.top
        anchors.left: parent.left
        anchors.margins: Guide.cardPadding
        anchors.right: parent.right
        anchors.top: parent.top
    }
    Column {
        id: texts
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.margins: Guide.cardPadding
        anchors.right: parent.right
        spacing: Guide.space2

        ShrinkingLabel {
            id: title
            color: Theme.color.themeFontColor
            font.bold: true
            font.pixelSize: Guide.figureText
            height: 40
            horizontalAlignment: Text.AlignHCenter
            maxDisplayedLines: 1
            width: parent.width
        }
        ShrinkingLabel {
            id: subtitle
            height: 44
            horizontalAlignment: Text.AlignHCenter
            maxDisplayedLines: 2
            width: parent.width
        }
        ShrinkingLabel {
            id: hint
            color: Theme.color.tileFontColor
            font.pixelSize: Guide.labelText
            height: 44
            horizontalAlignment: Text.AlignHCenter
            maxDisplayedLines: 2
            width: parent.width
        }
        ContinueDefaultButton {
            id: next
            height: Guide.buttonHeight
            width: parent.width
        }
    }
}
