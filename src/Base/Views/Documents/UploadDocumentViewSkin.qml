import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Documents
import App.Labels
import App.Scrollers
import App.TextInputs

/// Where the copies come from beside the list of those that are there, and below them the date and the way out.
Skin {
    id: skin
    property alias btnPhoto: photo
    property alias btnSendRequest: send
    property alias btnUpload: choose
    property alias dateInputGroup: dateFields
    property alias errorLabel: dateError
    property alias fileUploadSummary: summary
    property alias filesGroup: files
    property UploadDocumentView hostComponent
    property alias lblIssueDate: dateCaption
    property alias pageTitle: documentTitle
    property alias txtIssueDay: day
    property alias txtIssueMonth: month
    property alias txtIssueYear: year

    implicitHeight: 570
    implicitWidth: 960

    PhoneSized {
        host: skin.hostComponent

        Rectangle {
            anchors.fill: parent
            color: Theme.color.tileHeaderBackgroundFill
        }
        Item {
            anchors.fill: parent
            anchors.margins: Guide.phone ? Guide.space4 : 0

            Label {
                id: documentTitle
                anchors.left: parent.left
                anchors.right: parent.right
                color: Theme.color.tileHeaderFontColor
                elide: Text.ElideRight
                font.bold: true
                font.pixelSize: Guide.headingText
            }
            Column {
                id: sources
                anchors.left: parent.left
                anchors.top: documentTitle.bottom
                anchors.topMargin: Guide.space4
                spacing: Guide.space3
                width: Guide.phone ? 372 : 279

                ContinueDefaultButton {
                    id: choose
                    label: Texts.get("Document.ChooseFiles")
                    width: parent.width
                }
                ContinueDefaultButton {
                    id: photo
                    label: Texts.get("Document.TakePhoto")
                    width: parent.width
                }
            }
            QuietBox {
                anchors.bottom: footer.top
                anchors.bottomMargin: Guide.space3
                anchors.left: sources.right
                anchors.leftMargin: Guide.space4
                anchors.right: parent.right
                anchors.top: sources.top

                Scroller {
                    anchors.bottom: summary.top
                    anchors.left: parent.left
                    anchors.margins: Guide.space2
                    anchors.right: parent.right
                    anchors.top: parent.top

                    DataGroup {
                        id: files
                        itemRenderer: "UploadFileRenderer"
                    }
                }
                Label {
                    id: summary
                    anchors.bottom: parent.bottom
                    anchors.left: parent.left
                    anchors.margins: Guide.space3
                    color: Theme.color.tileFontColor
                    font.pixelSize: Guide.labelText
                }
            }
            Item {
                id: footer
                anchors.bottom: parent.bottom
                anchors.left: parent.left
                anchors.right: parent.right
                height: Math.max(send.height, dateFields.visible ? dates.height : 0)

                Column {
                    id: dates
                    anchors.bottom: parent.bottom
                    anchors.left: parent.left
                    spacing: Guide.space1
                    width: parent.width - send.width - Guide.space4

                    Label {
                        id: dateCaption
                        font.pixelSize: Guide.labelText
                        text: Texts.get("Document.IssueDate")
                        width: parent.width
                    }
                    // Above the fields, which stay where they are when it comes.
                    ShrinkingLabel {
                        id: dateError
                        color: Theme.color.feedbackWrongFontColor
                        font.pixelSize: Guide.labelText
                        maxDisplayedLines: 2
                        text: Texts.get("Document.IssueDate.Error")
                        width: parent.width
                    }
                    Row {
                        id: dateFields
                        anchors.left: parent.left
                        spacing: Guide.space2

                        CustomTextInput {
                            id: day
                            accessibleName: Texts.get("Login.Day")
                            inputMethodHints: Qt.ImhDigitsOnly
                            prompt: Texts.get("Login.Day")
                            width: Guide.phone ? 130 : 90
                        }
                        CustomTextInput {
                            id: month
                            accessibleName: Texts.get("Login.Month")
                            inputMethodHints: Qt.ImhDigitsOnly
                            prompt: Texts.get("Login.Month")
                            width: day.width
                        }
                        CustomTextInput {
                            id: year
                            accessibleName: Texts.get("Login.Year")
                            inputMethodHints: Qt.ImhDigitsOnly
                            prompt: Texts.get("Login.Year")
                            width: Guide.phone ? 160 : 110
                        }
                    }
                }
                ContinueDefaultButton {
                    id: send
                    anchors.bottom: parent.bottom
                    anchors.right: parent.right
                    label: Texts.get("Command.Submit")
                }
            }
        }
    }
}
