import QtQuick
import Varn.Components
import App.Bars
import App.Buttons
import App.Design

/// A row of entries below the screens, and the version at its end.
Skin {
    id: skin
    property ApplicationMenuBar hostComponent
    property alias btnHelp: btnHelp
    property alias btnImprint: btnImprint
    property alias btnLanguage: btnLanguage
    property alias btnMail: btnMail
    property alias btnMailInfo: btnMailInfo
    property alias btnSettings: btnSettings
    property alias btnTarnwickDE: btnTarnwickDE
    property alias btnVoting: btnVoting
    property alias divHelp: divHelp
    property alias divImprint: divImprint
    property alias divMail: divMail
    property alias divSettings: divSettings
    property alias divVoting: divVoting
    property alias lblVersionInfo: lblVersionInfo

    implicitHeight: Guide.menuBarHeight
    implicitWidth: row.implicitWidth + lblVersionInfo.implicitWidth + 2 * Guide.margin

    component Divider: VDividingRule {
        height: 24
        // None behind the last entry.
        opacity: (Texts.rightToLeft ? x > 0 : x + width < parent.width) ? 1 : 0
        y: (parent.height - height) / 2
    }

    Rectangle {
        anchors.fill: parent
        color: Theme.color.buttonBarBackgroundFill
        radius: skin.hostComponent.cornerRadius
    }
    Rectangle {
        anchors.fill: parent
        anchors.bottomMargin: parent.height / 2
        color: Theme.color.buttonBarBackgroundFill
    }
    Rectangle {
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        antialiasing: true
        color: Theme.color.tileBackgroundFill
        height: Guide.line
    }
    Row {
        id: row
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.leftMargin: Guide.space2
        anchors.top: parent.top

        ApplicationMenuButton {
            id: btnMail
            iconSource: "iconMailbox"
            skinClass: "MailNotificationApplicationMenuButtonSkin"
        }
        InfoButton {
            id: btnMailInfo
            accessibleName: Texts.get("MessageBox.Information")
            anchors.verticalCenter: parent.verticalCenter
        }
        Divider { id: divMail }
        ApplicationMenuButton {
            id: btnVoting
            iconSource: "iconVoting"
            skinClass: "ApplicationMenuScalingButtonSkin"
        }
        Divider { id: divVoting }
        ApplicationMenuButton {
            id: btnSettings
            iconSource: "iconSettings"
            skinClass: "ApplicationMenuScalingButtonSkin"
        }
        Divider { id: divSettings }
        ApplicationMenuButton {
            id: btnImprint
            iconSource: "iconImprint"
            skinClass: "ApplicationMenuScalingButtonSkin"
        }
        Divider { id: divImprint }
        ApplicationMenuButton {
            id: btnTarnwickDE
            iconSource: "iconForward"
        }
        ApplicationMenuButton {
            id: btnHelp
            iconSource: "iconHelp"
            skinClass: "ApplicationMenuScalingButtonSkin"
        }
        Divider { id: divHelp }
        ApplicationMenuButton {
            id: btnLanguage
            skinClass: "ApplicationMenuButtonLanguageSkin"
        }
    }
    Label {
        id: lblVersionInfo
        anchors.right: parent.right
        anchors.rightMargin: Guide.margin
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.tileFontColor
        font.pixelSize: Guide.captionText
        text: skin.hostComponent.programVersion
    }
}
