import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Labels
import App.Statistics

/// A part of the questions: its share, how many they are, and a button that practises them.
QuietBox {
    id: box
    property alias bar: bar
    property alias button: button
    property alias count: count
    property alias percentage: percentage
    property alias result: mark.result
    /// A filter may leave little room.
    readonly property real gap: height < 160 ? Guide.space2 : Guide.space4

    ResultMark {
        id: mark
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.top: parent.top
        anchors.topMargin: box.gap
        implicitHeight: Guide.iconPlate
        spoken: ""
    }
    Label {
        id: percentage
        anchors.left: mark.right
        anchors.leftMargin: Guide.space4
        anchors.verticalCenter: mark.verticalCenter
        color: Theme.color.themeFontColor
        font.bold: true
        font.pixelSize: Guide.figureText
    }
    ShrinkingLabel {
        id: count
        anchors.left: Guide.phone ? mark.left : percentage.right
        anchors.leftMargin: Guide.phone ? 0 : Guide.space4
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        anchors.top: Guide.phone ? mark.bottom : undefined
        anchors.topMargin: Guide.space5
        anchors.verticalCenter: Guide.phone ? undefined : mark.verticalCenter
        horizontalAlignment: Guide.phone ? Text.AlignLeft : Text.AlignRight
        maxDisplayedLines: 2
    }
    PercentageBar {
        id: bar
        anchors.left: mark.left
        anchors.right: count.right
        anchors.top: Guide.phone ? count.bottom : mark.bottom
        anchors.topMargin: Guide.phone ? Guide.space5 : box.gap
        borderWeight: 1
        enableGlowFilters: false
    }
    ContinueDefaultButton {
        id: button
        anchors.bottom: parent.bottom
        anchors.bottomMargin: box.gap
        anchors.left: mark.left
        anchors.right: count.right
        height: Guide.phone ? Guide.commandHeight : Guide.buttonHeight
    }
}
