import QtQuick
import Varn.Components
import App.Bars
import App.Buttons
import App.Labels

/// What does not work is told by the icons, why by the text.
Skin {
    id: skin
    property ManagementConnectionFeedback hostComponent
    property alias reloadTallyButton: reload
    property alias rtError: message

    implicitHeight: 60
    implicitWidth: icons.width + message.width + reload.width + 2 * Guide.space3

    component LockedIcon: SWFSymbol {
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.gray.toolButtonIconFill
        height: Guide.icon
    }

    Row {
        id: icons
        anchors.left: parent.left
        anchors.verticalCenter: parent.verticalCenter
        spacing: Guide.space2

        LockedIcon { source: "iconDocuments" }
        LockedIcon { source: "iconTheoryCourse" }
        LockedIcon { source: "iconCalendar" }
    }
    ShrinkingRichText {
        id: message
        anchors.left: icons.right
        anchors.leftMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.tileHeaderFontColor
        font.pixelSize: Guide.captionText
        height: parent.height
        verticalAlignment: Text.AlignVCenter
        width: Guide.phone ? 260 : 240
    }
    IconButton {
        id: reload
        accessibleName: Texts.get("Command.Retry")
        anchors.left: message.right
        anchors.leftMargin: Guide.space2
        anchors.verticalCenter: parent.verticalCenter
        iconSource: "iconReload"
        showBackground: false
    }
}
