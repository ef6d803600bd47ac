import QtQuick
import Varn.Components
import App.PopUps

/// On phones pictures reach below the cross, so a light ring parts the two.
FullscreenCloseButtonSkin {
    Rectangle {
        anchors.fill: parent
        anchors.margins: -Guide.space1
        color: Qt.alpha(Theme.color.tileHeaderBackgroundFill, 0.5)
        radius: height / 2
        z: -1
    }
}
