import QtQuick
import Varn.Components
import App.PracticalModules

/// The heading, and below it the exercises side by side.
Skin {
    id: skin
    property alias dgExercises: exercises
    property ExerciseGroupRenderer hostComponent
    property alias labelDisplay: title

    implicitHeight: exercises.y + exercises.height
    implicitWidth: 840

    Label {
        id: title
        anchors.left: parent.left
        anchors.right: info.left
        anchors.rightMargin: Guide.space3
        color: Theme.color.tileHeaderFontColor
        elide: Text.ElideRight
        font.bold: true
        font.pixelSize: Guide.titleText
    }
    Label {
        id: info
        anchors.baseline: title.baseline
        anchors.right: parent.right
        color: Theme.color.tileFontColor
        font.pixelSize: Guide.labelText
        text: skin.hostComponent.info
    }
    DataGroup {
        id: exercises
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: title.bottom
        anchors.topMargin: Guide.space2
        itemRenderer: "ExerciseItemRenderer"
        layout: FlowLayout {
            readonly property int inRow: Guide.phone ? 2 : 4

            // A single one is no wider than the others would be.
            columnWidth: Math.floor((exercises.width - (inRow - 1) * horizontalGap) / inRow)
            horizontalGap: Guide.space3
            verticalGap: Guide.space3
        }
    }
}
