import QtQuick
import Varn.Components
import App.Bars
import App.Buttons
import App.Design

/// The side menu of phones: rows, which scroll when there are too many, above the version.
Skin {
    id: skin
    property ApplicationMenuBar hostComponent
    property alias btnDisconnect: btnDisconnect
    property alias btnHelp: btnHelp
    property alias btnImprint: btnImprint
    property alias btnLanguage: btnLanguage
    property alias btnMail: btnMail
    property alias btnMailInfo: btnMailInfo
    property alias btnSettings: btnSettings
    property alias btnVoting: btnVoting
    property alias divDisconnect: divDisconnect
    property alias divHelp: divHelp
    property alias divImprint: divImprint
    property alias divLanguage: divLanguage
    property alias divMail: divMail
    property alias divSettings: divSettings
    property alias divVoting: divVoting
    property alias lblVersionInfo: lblVersionInfo

    implicitHeight: rows.implicitHeight + lblVersionInfo.height
    implicitWidth: Guide.sideMenuWidth

    component Divider: HDividingRule { width: parent.width }

    Rectangle {
        anchors.fill: parent
        color: Theme.color.buttonBarBackgroundFill
    }
    Flickable {
        anchors.bottom: lblVersionInfo.top
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        boundsBehavior: Flickable.StopAtBounds
        clip: true
        contentHeight: rows.height

        Column {
            id: rows
            width: parent.width

            ApplicationMenuButton {
                id: btnMail
                endRoom: btnMailInfo.shown ? btnMailInfo.width : 0
                iconSource: "iconMailbox"
                width: parent.width

                DarkInfoButton {
                    id: btnMailInfo
                    accessibleName: Texts.get("MessageBox.Information")
                    anchors.right: parent.right
                    anchors.rightMargin: Guide.space2
                    anchors.verticalCenter: parent.verticalCenter
                    z: 1
                }
            }
            Divider { id: divMail }
            ApplicationMenuButton {
                id: btnLanguage
                skinClass: "ApplicationMenuButtonLanguageSidemenuSkin"
                width: parent.width
            }
            Divider { id: divLanguage }
            ApplicationMenuButton {
                id: btnVoting
                iconSource: "iconVoting"
                width: parent.width
            }
            Divider { id: divVoting }
            ApplicationMenuButton {
                id: btnSettings
                iconSource: "iconSettings"
                width: parent.width
            }
            Divider { id: divSettings }
            ApplicationMenuButton {
                id: btnImprint
                iconSource: "iconImprint"
                width: parent.width
            }
            Divider { id: divImprint }
            ApplicationMenuButton {
                id: btnHelp
                iconSource: "iconHelp"
                width: parent.width
            }
            Divider { id: divHelp }
            ApplicationMenuButton {
                id: btnDisconnect
                iconSource: "iconPower"
                width: parent.width
            }
            Divider { id: divDisconnect }
        }
    }
    Label {
        id: lblVersionInfo
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.leftMargin: Guide.space5
        anchors.right: parent.right
        color: Theme.color.tileFontColor
        font.pixelSize: Guide.labelText
        height: Guide.target
        text: skin.hostComponent.programVersion
    }
}
