import QtQuick
import Varn.Components
import App.Design

/// The traffic light beside the steps of the learning path.
Card {
    property alias light: light

    FailsafeImage {
        id: light
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.margins: Guide.space3
        anchors.top: parent.top
        width: height * 0.4
    }
}
