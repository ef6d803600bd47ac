import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.FormControls
import App.MailBox

/// The list beside the open message.
Skin {
    id: skin
    property alias btnAnswer: answer
    property alias btnDelete: remove
    property alias btnInbox: inbox
    property alias btnNew: write
    property alias btnSent: sent
    property alias commandGroup: commands
    property MailBox hostComponent
    property alias lblDate: message.dateDisplay
    property alias lblPerson: message.personDisplay
    property alias lblSubject: message.subjectDisplay
    property alias messageGrid: grid
    property alias txtBody: message.bodyDisplay

    skinStates: "inbox sent"
    implicitHeight: 358
    implicitWidth: 758

    Tabs {
        id: tabs
        anchors.left: parent.left
        anchors.top: parent.top
        width: 280

        Tab {
            id: inbox
            label: Texts.get("MailBox.Inbox")
            selected: skin.on.inbox
        }
        Tab {
            id: sent
            label: Texts.get("MailBox.Outbox")
            selected: skin.on.sent
        }
    }
    Row {
        id: commands
        anchors.right: parent.right
        spacing: Guide.space2

        IconButton {
            id: remove
            accessibleName: Texts.get("MailBox.Delete")
            enabled: message.isOpen
            destroys: true
            iconSource: "iconTrash"
            skinClass: "LabelledCommandButtonSkin"
        }
        IconButton {
            id: answer
            enabled: message.isOpen
            iconSource: "iconAnswering"
            label: Texts.get("MailBox.Answer")
            shown: skin.on.inbox
            skinClass: "LabelledCommandButtonSkin"
        }
        IconButton {
            id: write
            iconSource: "iconChange"
            label: Texts.get("MailBox.NewMessage")
            skinClass: "LabelledDefaultButtonSkin"
        }
    }
    DataGrid {
        id: grid
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.top: tabs.bottom
        anchors.topMargin: Guide.space3
        width: message.isOpen ? 440 : parent.width

        DataGridColumn {
            dataField: "person"
            headerText: skin.on.sent ? Texts.get("MailBox.Recipient") : Texts.get("MailBox.Sender")
            width: message.isOpen ? 140 : 200
        }
        DataGridColumn {
            dataField: "subject"
            headerText: Texts.get("MailBox.Subject")
        }
        DataGridColumn {
            dataField: "date"
            headerText: Texts.get("MailBox.Date")
            shown: !message.isOpen // the message tells its own
            width: 164
        }
    }
    EmptyNotice {
        anchors.left: grid.left
        anchors.right: grid.right
        anchors.top: grid.top
        anchors.topMargin: 28 // the captions of the columns
        title: Texts.get("MailBox.Empty")
        visible: grid.dataProvider.length === 0
    }
    VDividingRule {
        id: rule
        anchors.bottom: grid.bottom
        anchors.left: grid.right
        anchors.top: grid.top
        visible: message.isOpen
    }
    MessageText {
        id: message
        readonly property bool isOpen: personDisplay.text !== ""

        anchors.bottom: grid.bottom
        anchors.left: rule.right
        anchors.right: parent.right
        anchors.top: grid.top
        visible: isOpen
    }
}
