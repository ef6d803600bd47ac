import QtQuick
import Varn.Components
import App.Settings

/// A thumbnail; the one in use has a ring and a tick.
Skin {
    id: skin
    property BackgroundItemRenderer hostComponent
    property alias imgThumb: thumbnail

    skinStates: "selected down hovered normal"
    cornerRadius: Guide.controlCorner
    implicitHeight: 58
    implicitWidth: 58

    Rectangle {
        anchors.centerIn: parent
        border.color: skin.on.normal ? Theme.color.buttonBorderFill : Theme.color.themeFill
        border.width: skin.on.selected ? 3 : skin.on.normal ? 1 : 2
        color: Theme.color.questionBackgroundFill
        height: width
        radius: Guide.controlCorner
        width: skin.on.selected ? 56 : 52
    }
    FailsafeImage {
        id: thumbnail
        anchors.centerIn: parent
        crop: true
        height: width
        opacity: skin.on.down ? 0.7 : 1
        radius: Guide.controlCorner - 2
        width: skin.on.selected ? 48 : 50
    }
    Rectangle {
        anchors.centerIn: parent
        color: Theme.color.themeFill
        height: width
        radius: width / 2
        visible: skin.on.selected
        width: 22

        SWFSymbol {
            anchors.centerIn: parent
            fill: Theme.color.themeIconFill
            height: 16
            source: "symbolComplete"
        }
    }
}
