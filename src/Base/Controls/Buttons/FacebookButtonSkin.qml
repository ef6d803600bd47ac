import QtQuick
import Varn.Components
import App.Buttons

/// The social network's logo before a label, the same in every state.
PushSkin {
    id: skin
    property IconButton hostComponent
    property alias labelDisplay: label

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.buttonHeight
    implicitWidth: logo.width + label.implicitWidth + 3 * Guide.space3

    Rectangle {
        anchors.fill: parent
        border.color: Theme.color.toolButtonIconFill
        border.width: Guide.strongLine
        color: Theme.color.tileHeaderBackgroundFill
        radius: skin.cornerRadius
    }
    SWFSymbol {
        id: logo
        anchors.left: parent.left
        anchors.leftMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        height: Guide.icon
        source: "facebookLogoBlue"
        width: height
    }
    Label {
        id: label
        anchors.left: logo.right
        anchors.leftMargin: Guide.space3
        anchors.right: parent.right
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: Guide.captionText
    }
}
