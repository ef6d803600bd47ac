import QtQuick
import Varn.Components
import App.Players

/// The played stretch before the thumb, the loaded one behind it.
Skin {
    id: skin
    readonly property real barHeight: Guide.phone ? 10 : 6
    property ScrubBar hostComponent
    readonly property real loaded: hostComponent.maximumValue > 0
                                   ? hostComponent.loadedRangeEnd / hostComponent.maximumValue : 0
    property alias loadedRangeArea: loadedRange
    property alias playedArea: played
    /// Where the thumb ends.
    readonly property real reached: thumb.anchors.leftMargin + thumb.width - thumb.border.width
    property alias thumb: thumb
    property alias track: track

    skinStates: "normal disabled"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: 5 * Guide.target
    opacity: on.disabled ? 0.5 : 1

    // All of them end below the thumb's border, so that nothing shines through while all is faded.
    Item {
        id: track
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.verticalCenter: parent.verticalCenter
        height: skin.barHeight
    }
    Rectangle {
        anchors.left: thumb.right
        anchors.leftMargin: -thumb.border.width
        anchors.right: track.right
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.tileStatisticBackgroundFill
        height: skin.barHeight
        radius: height / 2
        visible: width > height
    }
    Rectangle {
        id: loadedRange
        anchors.left: thumb.right
        anchors.leftMargin: -thumb.border.width
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.tileFooterFill
        height: skin.barHeight
        radius: height / 2
        visible: width > height
        width: skin.loaded * track.width - skin.reached
    }
    Rectangle {
        id: played
        anchors.left: track.left
        anchors.right: thumb.left
        anchors.rightMargin: -thumb.border.width
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.themeFill
        height: skin.barHeight
        radius: height / 2
        visible: width > height
    }
    Rectangle {
        id: thumb
        anchors.left: parent.left
        anchors.leftMargin: skin.hostComponent.position * (parent.width - width)
        anchors.verticalCenter: parent.verticalCenter
        border.color: Theme.color.themeFill
        border.width: Guide.strongLine
        color: skin.hostComponent.dragged ? Theme.color.checkBoxBackgroundFill_Down
             : thumbHover.hovered ? Theme.color.checkBoxBackgroundFill_Over : Theme.color.checkBoxBackgroundFill
        height: Guide.phone ? 44 : 28
        radius: height / 2
        width: height
        HoverHandler { id: thumbHover }
    }
    Rectangle {
        anchors.horizontalCenter: thumb.horizontalCenter
        color: Theme.color.tileDarkFontColor
        height: Math.max(24, tip.implicitHeight + Guide.space1)
        radius: Guide.markCorner
        visible: skin.hostComponent.dragged
        width: Math.max(40, tip.implicitWidth + 2 * Guide.space2)
        y: -Math.max(34, height)

        Label {
            id: tip
            anchors.centerIn: parent
            color: Theme.color.themeHeaderFontColor
            font.pixelSize: Guide.labelText
            text: skin.hostComponent.dataTipText(skin.hostComponent.value)
        }
    }
}
