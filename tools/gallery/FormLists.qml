import QtQuick
import Varn.Components
import App.FormControls

Page {
    id: page
    Row {
        anchors.left: parent.left
        spacing: Guide.space4

        Repeater {
            model: [true, false]

            TouchableDropDownList {
                required property bool modelData
                accessibleName: "Recipient"
                dataProvider: ["Anna Keller", "Jonas Brandt", "Mina Aydin"]
                enabled: modelData
                selectedIndex: 1
                width: Guide.phone ? 400 : 240
            }
        }
    }
    Row {
        anchors.left: parent.left
        spacing: Guide.space6

        ChoiceScroller {
            accessibleName: "Hours"
            dataProvider: ["06", "07", "08", "09", "10"]
            selectedItem: "08"
            showBorderRight: false
        }
        ChoiceScroller {
            accessibleName: "Minutes"
            dataProvider: ["45", "90", "135"]
            enabled: false
            selectedItem: "90"
        }
        ChoiceSideScroller {
            accessibleName: "Duration"
            choiceScrollerElementList: ["5", "10", "15", "20", "25", "30"]
            startingItem: "20"
            width: Guide.phone ? 500 : 550
        }
    }
    DataGrid {
        anchors.left: parent.left
        anchors.right: parent.right
        dataProvider: [
            { sender: "Anna Keller", subject: Texts.get("Command.StayOffline"), date: "15.05." },
            { sender: "Jonas Brandt", subject: Texts.get("AdditionalTraining.StatusGreenRequired"), date: "14.05." },
            { sender: "Mina Aydin", subject: Texts.get("Login.StayLoggedIn"), date: "12.05." }
        ]
        selectedIndex: 1

        DataGridColumn { dataField: "sender"; headerText: Texts.get("MailBox.Sender"); width: 200 }
        DataGridColumn { dataField: "subject"; headerText: Texts.get("MailBox.Subject") }
        DataGridColumn { dataField: "date"; headerText: Texts.get("MailBox.Date"); width: 120 }
    }
    TouchableDropDownList {
        accessibleName: "Recipient"
        anchors.left: parent.left
        dataProvider: ["Anna Keller", "Jonas Brandt", "Mina Aydin"]
        width: Guide.phone ? 400 : 240
        Component.onCompleted: Qt.callLater(openDropDown) // once it is shown
    }
}
