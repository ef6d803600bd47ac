import QtQuick
import Varn.Components
import App.QuestionBars

/// The icon above its caption; dark while pressed and while its panel is open.
Skin {
    id: skin
    property ToolButton hostComponent
    property alias iconMask: icon
    property alias labelDisplay: label

    skinStates: "disabled down over up"
    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.phone ? 88 : 70
    implicitWidth: Guide.phone ? 82 : 80
    opacity: on.disabled ? 0.3 : 1

    Rectangle {
        anchors.fill: parent
        color: Theme.color.toolButtonBackgroundFill_Down
        radius: skin.cornerRadius
        visible: skin.on.down
    }
    Column {
        anchors.left: parent.left
        anchors.leftMargin: 3
        anchors.right: parent.right
        anchors.rightMargin: 3
        anchors.verticalCenter: parent.verticalCenter

        SWFSymbol {
            id: icon
            anchors.horizontalCenter: parent.horizontalCenter
            fill: skin.on.down ? Theme.color.toolButtonIconFill_Down
                : skin.on.over ? Theme.color.toolButtonIconFill_Over : Theme.color.toolButtonIconFill
            height: Guide.icon
        }
        Label {
            id: label
            anchors.left: parent.left
            anchors.right: parent.right
            color: skin.on.down ? Theme.color.toolButtonFontColor_Down
                 : skin.on.over ? Theme.color.toolButtonFontColor_Over : Theme.color.toolButtonFontColor
            elide: Text.ElideRight
            font.pixelSize: Guide.captionText
            fontSizeMode: Text.HorizontalFit
            height: 1.3 * Guide.captionText // in every script
            horizontalAlignment: Text.AlignHCenter
            minimumPixelSize: 0.85 * Guide.captionText
            visible: skin.width >= 1.2 * Guide.target // narrower ones have no room for their names
        }
    }
}
