import QtQuick
import Varn.Components
import App.Labels
import App.Menus

/// A cup, the good news and a green light.
Skin {
    id: skin
    property TilePassedOverlay hostComponent
    property alias decoCupPassed: decoCupPassed
    property alias decoGreenLightPassed: decoGreenLightPassed

    implicitHeight: 136
    implicitWidth: 502

    Rectangle {
        anchors.fill: parent
        color: Theme.color.tileHeaderBackgroundFill
        radius: Guide.cardCorner
    }
    FailsafeImage {
        id: decoCupPassed
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.margins: Guide.cardPadding
        anchors.top: parent.top
        width: Math.min(120, parent.width / 4)
    }
    Column {
        anchors.left: decoCupPassed.right
        anchors.margins: Guide.space3
        anchors.right: decoGreenLightPassed.left
        anchors.verticalCenter: parent.verticalCenter

        component Line: ShrinkingLabel {
            height: implicitHeight
            font.pixelSize: Guide.phone ? Guide.labelText : Guide.bodyText
            horizontalAlignment: Text.AlignHCenter
            maxDisplayedLines: 2
            width: parent.width
        }
        Line {
            color: Theme.color.themeFontColor
            font.bold: true
            font.pixelSize: Guide.titleText
            text: Texts.get("StatusGreenPopUp.Congratulations")
        }
        Line { text: Texts.get("TheoryLesson.TheoryExamTitle") }
        Line { text: Texts.get("ExamResult.Passed.Short") }
    }
    FailsafeImage {
        id: decoGreenLightPassed
        anchors.bottom: parent.bottom
        anchors.margins: Guide.cardPadding
        anchors.right: parent.right
        anchors.top: parent.top
        width: decoCupPassed.width
    }
}
