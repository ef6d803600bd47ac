import QtQuick
import Varn.Components

/// What a player waits for, readable on any picture.
Rectangle {
    property alias loadingStatusDisplay: status

    anchors.centerIn: parent
    color: Theme.color.tileDarkFontColor
    height: status.implicitHeight + 2 * Guide.space2
    radius: Guide.controlCorner
    width: status.implicitWidth + 2 * Guide.space4

    Label {
        id: status
        anchors.centerIn: parent
        color: Theme.color.themeHeaderFontColor
    }
}
