import QtQuick
import Varn.Components
import App.Buttons
import App.Labels
import App.PracticeStatus

/// A picture beside the congratulation and the way on.
Skin {
    id: skin
    property alias btnContinueGuidedLearnpath: next
    property alias congratulationImage: picture
    property GuidedFinishStatus hostComponent
    property alias lblFinishSubtitle: subtitle
    property alias lblFinishTitle: title

    implicitHeight: 482
    implicitWidth: 960

    FailsafeImage {
        id: picture
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.margins: Guide.space6
        anchors.top: parent.top
        width: 400
    }
    Column {
        anchors.left: picture.right
        anchors.margins: Guide.space6
        anchors.right: parent.right
        anchors.verticalCenter: parent.verticalCenter
        spacing: Guide.space4

        ShrinkingLabel {
            id: title
            color: Theme.color.themeFontColor
            font.bold: true
            font.pixelSize: Guide.figureText
            height: 56
            maxDisplayedLines: 1
            width: parent.width
        }
        ShrinkingLabel {
            id: subtitle
            height: 110
            maxDisplayedLines: 3
            verticalAlignment: Text.AlignTop
            width: parent.width
        }
        ContinueDefaultButton {
            id: next
            height: Guide.commandHeight
            width: parent.width
        }
    }
}
