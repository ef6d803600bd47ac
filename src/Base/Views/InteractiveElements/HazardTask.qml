import QtQuick
import Varn.Components
import App.Labels
import App.PracticalModules
import App.Statistics

/// What the student has to do, and how many of the hazards were found.
Item {
    id: task
    readonly property int total: view.places.length
    required property PracticalModuleView view

    implicitHeight: bar.y + bar.height

    ShrinkingLabel {
        id: text
        anchors.left: parent.left
        anchors.right: Guide.phone ? parent.right : count.left
        anchors.rightMargin: Guide.phone ? 0 : Guide.space3
        color: Theme.color.tileHeaderFontColor
        font.bold: true
        font.pixelSize: Guide.phone ? 26 : Guide.headingText
        maxDisplayedLines: Guide.phone ? 4 : 2
        text: Texts.get(!task.view.isRevealed ? "PracticalModule.Task"
                      : task.view.countFound === task.total ? "PracticalModule.AllFound" : "PracticalModule.Result")
    }
    Label {
        id: count
        anchors.right: parent.right
        anchors.top: Guide.phone ? text.bottom : parent.top
        color: Theme.color.themeFontColor
        font.bold: true
        font.pixelSize: Guide.figureText
        text: task.view.countFound + "/" + task.total
    }
    PercentageBar {
        id: bar
        anchors.left: parent.left
        anchors.right: Guide.phone ? count.left : parent.right
        anchors.rightMargin: Guide.phone ? Guide.space4 : 0
        anchors.top: Guide.phone ? undefined : text.height > count.height ? text.bottom : count.bottom
        anchors.topMargin: Guide.space2
        anchors.verticalCenter: Guide.phone ? count.verticalCenter : undefined
        borderWeight: 1
        correctPercentage: task.total ? 100 * task.view.countFound / task.total : 0
        enableGlowFilters: false
        height: Guide.barHeight
    }
}
