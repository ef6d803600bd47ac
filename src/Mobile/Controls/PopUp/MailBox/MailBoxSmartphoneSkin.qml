import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.MailBox
import App.Scrollers

/// A list, or the open message, below a header with the ways between them.
Skin {
    id: skin
    property alias btnAnswer: answer
    property alias btnBack: back
    property alias btnDelete: remove
    property alias btnInbox: inbox
    property alias btnNew: write
    property alias btnSent: sent
    property alias commandGroup: commands
    property MailBox hostComponent
    property alias lblDate: message.dateDisplay
    property alias lblPerson: message.personDisplay
    property alias lblSubject: message.subjectDisplay
    property alias messageGroup: list
    property alias txtBody: message.bodyDisplay

    skinStates: "sent:sentStates inbox:inboxStates inboxMessage:messageStates,inboxStates
                 sentMessage:messageStates,sentStates"
    implicitHeight: 640
    implicitWidth: 960

    Rectangle {
        anchors.fill: parent
        color: Theme.color.tileHeaderBackgroundFill
    }
    Rectangle {
        id: header
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        color: Theme.color.buttonBarBackgroundFill
        height: 84

        IconButton {
            id: back
            accessibleName: skin.on.messageStates ? Texts.get("Command.Back") : Texts.get("Command.Close")
            anchors.left: parent.left
            anchors.leftMargin: Guide.space2
            anchors.verticalCenter: parent.verticalCenter
            iconSource: skin.on.messageStates ? "iconBack" : "iconClose"
            showBackground: false
            width: Guide.headerButton
        }
        Tabs {
            anchors.left: back.right
            anchors.leftMargin: Guide.space3
            anchors.right: commands.visible ? commands.left : parent.right
            anchors.rightMargin: Guide.space3
            anchors.verticalCenter: parent.verticalCenter

            Tab {
                id: inbox
                label: Texts.get("MailBox.Inbox")
                selected: skin.on.inboxStates
            }
            Tab {
                id: sent
                label: Texts.get("MailBox.Outbox")
                selected: skin.on.sentStates
            }
        }
        Row {
            id: commands
            anchors.right: parent.right
            anchors.rightMargin: Guide.space3
            anchors.verticalCenter: parent.verticalCenter
            spacing: Guide.space3

            IconButton {
                id: remove
                accessibleName: Texts.get("MailBox.Delete")
                destroys: true
                iconSource: "iconTrash"
                shown: skin.on.messageStates
                skinClass: "LabelledCommandButtonSkin"
            }
            IconButton {
                id: answer
                iconSource: "iconAnswering"
                label: Texts.get("MailBox.Answer")
                shown: skin.on.inboxMessage
                skinClass: "LabelledDefaultButtonSkin"
            }
            IconButton {
                id: write
                iconSource: "iconChange"
                label: Texts.get("MailBox.NewMessage")
                shown: !skin.on.messageStates
                skinClass: "LabelledDefaultButtonSkin"
            }
        }
    }
    Rectangle {
        id: line
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: header.bottom
        color: Theme.color.themeBackgroundFill
        height: 4
    }
    Scroller {
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: line.bottom
        visible: !skin.on.messageStates

        DataGroup { id: list }
    }
    EmptyNotice {
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: line.bottom
        title: Texts.get("MailBox.Empty")
        visible: list.dataProvider.length === 0 && !skin.on.messageStates
    }
    MessageText {
        id: message
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: line.bottom
        visible: skin.on.messageStates
    }
}
