import QtQuick
import Varn.Components
import App.PracticeStatus

/// The good news in a box as wide as the screen.
GoodNews {
    implicitHeight: 398
    implicitWidth: 1016
    picture.radius: Guide.controlCorner

    Rectangle {
        anchors.fill: parent
        color: Theme.color.questionBackgroundFill
        radius: Guide.controlCorner
        z: -1
    }
}
