import QtQuick
import Varn.Components
import App.Buttons
import App.News

/// The two kinds of news below a question, and the commands.
Skin {
    id: skin
    property alias btnBack: back
    property alias btnFilterBus: bus
    property alias btnFilterLKW: truck
    property alias btnSave: save
    property alias commandGroup: commands
    property NewsFilterBox hostComponent

    implicitHeight: column.implicitHeight
    implicitWidth: 472

    Column {
        id: column
        spacing: Guide.space3
        width: parent.width

        Label {
            color: Theme.color.tileHeaderFontColor
            font.bold: true
            font.pixelSize: Guide.titleText
            text: Texts.get("NewsBox.Title")
            visible: !Guide.phone // the window has a title
            width: parent.width
            wrapMode: Text.Wrap
        }
        Label {
            text: Texts.get("NewsBox.Info")
            width: parent.width
            wrapMode: Text.Wrap
        }
        MultipleChoiceAnswer {
            id: truck
            audioEnabled: false
            label: Texts.get("News.Truck")
            width: parent.width
        }
        MultipleChoiceAnswer {
            id: bus
            audioEnabled: false
            label: Texts.get("News.Bus")
            width: parent.width
        }
        Label {
            color: Theme.color.tileFontColor
            font.pixelSize: Guide.labelText
            text: Texts.get("NewsBox.Note")
            width: parent.width
            wrapMode: Text.Wrap
        }
        Grid {
            id: commands
            readonly property real commandWidth: (width - (columns - 1) * spacing) / columns

            columns: Guide.phone ? 2 : 1
            // In a row the main one is the last.
            layoutDirection: Guide.phone ? Qt.RightToLeft : Qt.LeftToRight
            spacing: Guide.space2
            topPadding: Guide.space3
            width: parent.width

            ContinueDefaultButton {
                id: save
                label: Texts.get("Command.Save")
                width: commands.commandWidth
            }
            ContinueButton {
                id: back
                continueIconSource: "iconBack"
                label: Texts.get("Command.Back")
                width: commands.commandWidth
            }
        }
    }
}
