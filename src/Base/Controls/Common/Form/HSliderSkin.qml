import QtQuick
import Varn.Components
import App.FormControls

/// The track is filled up to the thumb.
Skin {
    id: skin
    property HSlider hostComponent
    property alias thumb: thumb
    property alias track: track

    skinStates: "normal disabled"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: 5 * Guide.target
    opacity: on.disabled ? 0.5 : 1

    // Both halves end below the thumb's border, so that nothing shines through while all is faded.
    Item {
        id: track
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.verticalCenter: parent.verticalCenter
        height: Guide.phone ? 8 : 6
    }
    Rectangle {
        anchors.left: track.left
        anchors.right: thumb.left
        anchors.rightMargin: -thumb.border.width
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.themeFill
        height: track.height
        radius: height / 2
        visible: width > height
    }
    Rectangle {
        anchors.left: thumb.right
        anchors.leftMargin: -thumb.border.width
        anchors.right: track.right
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.scrollerThumbFill
        height: track.height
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
        height: Guide.icon
        radius: height / 2
        width: height
        HoverHandler { id: thumbHover }
    }
}
