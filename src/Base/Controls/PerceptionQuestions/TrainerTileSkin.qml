import QtQuick
import Varn.Components
import App.Labels
import App.Statistics
import App.Trainers

/// The picture from edge to edge, with the result in its upper corner and a title on a dark band.
Skin {
    id: skin
    property TrainerTile hostComponent
    property alias imageDisplay: picture

    skinStates: "hidden normal hovered down"
    cornerRadius: Guide.controlCorner
    implicitHeight: Math.round(width * 3 / 4)
    implicitWidth: Guide.phone ? 225 : 189
    opacity: on.hidden ? 0 : 1

    Behavior on opacity { NumberAnimation { duration: 180; easing.type: Easing.OutCubic } }

    Rectangle {
        anchors.fill: parent
        color: Theme.color.questionBackgroundFill
        radius: skin.cornerRadius
        visible: skin.hostComponent.isWithoutPicture
    }
    FailsafeImage {
        id: picture
        anchors.fill: parent
        crop: true
        radius: skin.cornerRadius
    }
    ShrinkingLabel { // a question without a picture is known by its words
        anchors.fill: parent
        anchors.margins: Guide.space3
        anchors.topMargin: mark.visible ? mark.height + Guide.space2 : Guide.space3
        font.pixelSize: Guide.captionText
        text: skin.hostComponent.label
        visible: skin.hostComponent.isWithoutPicture && !skin.hostComponent.hasTitle
    }
    Item {
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        clip: true
        height: title.height + Guide.space2
        visible: skin.hostComponent.hasTitle

        Rectangle { // only its lower corners are in sight
            anchors.fill: parent
            anchors.topMargin: -radius
            color: Qt.alpha("black", skin.on.down ? 0.8 : 0.6)
            radius: skin.cornerRadius
        }
        ShrinkingLabel {
            id: title
            anchors.left: parent.left
            anchors.leftMargin: Guide.space3
            anchors.right: parent.right
            anchors.rightMargin: Guide.space3
            anchors.verticalCenter: parent.verticalCenter
            color: "white"
            font.pixelSize: Guide.labelText
            maxDisplayedLines: 2
            text: skin.hostComponent.label
        }
    }
    Rectangle {
        anchors.fill: parent
        border.color: Theme.color.themeFill
        border.width: skin.on.hovered || skin.on.down ? 3 : 0
        color: Qt.alpha("black", skin.on.down ? 0.2 : 0)
        radius: skin.cornerRadius
    }
    Rectangle {
        id: mark
        anchors.margins: Guide.space2
        anchors.right: parent.right
        anchors.top: parent.top
        color: "white"
        height: width
        radius: width / 2
        visible: skin.hostComponent.result !== ""
        width: (Guide.phone ? 44 : 32) + 6

        ResultMark {
            anchors.centerIn: parent
            height: parent.width - 6
            result: skin.hostComponent.result
            spoken: ""
            width: height
        }
    }
}
