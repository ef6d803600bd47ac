import QtQuick
import Varn.Components
import App.Design
import App.Labels
import App.Menus

/// A blue plate with the icon, the title on up to two lines, and a chevron at the end.
Skin {
    id: skin
    property TileTitle hostComponent
    readonly property var colors: hostComponent.dimmed ? Theme.gray : Theme.color
    /// The part of the theme that it wears.
    readonly property string area: hostComponent.area || "theme"
    readonly property color areaFill: colors[area + (on.highlighted ? "Fill_Over" : "Fill")]

    readonly property bool isIconBefore: iconBackground.visible && !hostComponent.stacked

    skinStates: "normal highlighted"
    implicitHeight: Guide.phone ? 88 : 72
    implicitWidth: iconBackground.width + titleArea.implicitWidth + arrow.width + 3 * Guide.cardPadding

    IconPlate {
        id: iconBackground
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        color: skin.areaFill
        fill: Theme.color[skin.area + "IconFill"]
        iconSource: skin.hostComponent.iconSource
        y: skin.hostComponent.stacked ? Guide.cardPadding : (parent.height - height) / 2

        Behavior on color { ColorAnimation { duration: 100 } }
    }
    ShrinkingLabel {
        id: titleArea
        anchors.bottom: parent.bottom
        anchors.left: skin.isIconBefore ? iconBackground.right : parent.left
        anchors.leftMargin: skin.isIconBefore ? 14 : Guide.cardPadding
        anchors.right: skin.hostComponent.stacked ? parent.right : arrow.left
        anchors.rightMargin: skin.hostComponent.stacked ? Guide.cardPadding
                                                        : Guide.space1 + skin.hostComponent.endPadding
        anchors.top: skin.hostComponent.stacked ? iconBackground.bottom : parent.top
        color: skin.colors.tileHeaderFontColor
        font.bold: true
        font.pixelSize: Guide.titleText
        keepsAllWords: true
        lineHeight: skin.hostComponent.stacked ? 0.85 : 1
        maxDisplayedLines: skin.hostComponent.maxDisplayLines
        text: skin.hostComponent.label
    }
    SWFSymbol {
        id: arrow
        anchors.right: parent.right
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: iconBackground.verticalCenter
        fill: iconBackground.color
        height: Guide.icon
        source: "symbolArrow"
        width: height
    }
}
