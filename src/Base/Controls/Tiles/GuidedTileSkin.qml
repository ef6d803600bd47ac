import QtQuick
import Varn.Components
import App.Labels
import App.Menus
import App.Statistics

/// A large tile: the title above the staircase, which takes the whole width, and a line below it.
TileCard {
    id: skin
    property alias guidedStatistic: staircase
    property TileBase hostComponent

    dimmed: hostComponent.dimmed
    // Beside the text: the staircase rises up to the title.
    infoButton.y: info.y + (info.height - infoButton.height) / 2
    implicitHeight: Guide.phone ? 331 : 290
    implicitWidth: Guide.phone ? 462 : 502

    TileTitle {
        id: title
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        dimmed: skin.dimmed
        highlighted: skin.on.active
        iconSource: skin.hostComponent.icon
        label: Texts.get(skin.hostComponent.titleKey)
    }
    GuidedStatisticWithForecast {
        id: staircase
        anchors.bottom: info.top
        anchors.bottomMargin: Guide.space2
        anchors.left: info.left
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        anchors.top: title.bottom
        borderWeight: 1
        gray: skin.dimmed
        tileMode: true
    }
    // As small as the text may get before it breaks
    WholeLine {
        id: smallLine
        font.bold: false
        font.pixelSize: 0.8 * (Guide.phone ? Guide.labelText : Guide.bodyText)
        text: info.text
    }
    TileInfo {
        id: info
        // Long languages take a second one from the staircase.
        readonly property int lines: smallLine.advanceWidth > width ? 2 : 1
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.space3
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: parent.right
        anchors.rightMargin: skin.endPadding
        color: skin.colors.tileFontColor
        height: lines * (Guide.phone ? 28 : 20) + 4
        maxDisplayedLines: lines
        text: skin.hostComponent.info
        verticalAlignment: Text.AlignVCenter
    }
}
