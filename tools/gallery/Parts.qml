import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.ItemRenderers
import App.TextInputs

/// What all screens are put together from.
Page {
    id: page
    readonly property real halfWidth: (width - 3 * Guide.margin) / 2

    Row {
        spacing: Guide.margin

        Card {
            height: Guide.phone ? 560 : 400
            width: page.halfWidth

            TitleRow {
                id: titleRow
                iconSource: "iconFlashCard"
                info: Texts.get("TheoryLesson.SubTitle")
                title: Texts.get("State.FlashCard")
                width: parent.width

                InfoButton { accessibleName: Texts.get("MessageBox.Information") }
            }
            Column {
                anchors.top: titleRow.bottom
                width: parent.width

                ListHeading {
                    title: Texts.get("LearnPath.TopicClassBasic")
                    width: parent.width
                }
                ListRow {
                    iconSource: "symbolArrow"
                    info: Texts.get("Info.Open")
                    title: Texts.get("State.AudioBook")
                    value: "3:48"
                    width: parent.width
                }
                ListRow {
                    chosen: true
                    showsArrow: true
                    title: Texts.get("Info.Command.MediaCache")
                    width: parent.width

                    Badge { label: "New" }
                }
                ListRow {
                    iconSource: "iconVolumeHigh"
                    title: Texts.get("State.VideoList")
                    width: parent.width

                    ToggleButton { accessibleName: Texts.get("State.VideoList"); selected: true }
                    InfoButton { accessibleName: Texts.get("MessageBox.Information") }
                }
            }
            Footer {
                hasLine: true
                note: Texts.get("Info.Open")

                ContinueDefaultButton { label: Texts.get("Command.Next") }
            }
        }
        Card {
            height: Guide.phone ? 560 : 400
            width: page.halfWidth

            Column {
                anchors.fill: parent
                anchors.margins: Guide.cardPadding
                spacing: Guide.space3

                Tabs {
                    width: parent.width

                    Tab { iconSource: "iconInbox"; label: Texts.get("MailBox.Inbox"); selected: true }
                    Tab { iconSource: "iconOutbox"; label: Texts.get("MailBox.Outbox") }
                }
                SectionTitle {
                    info: "2/4"
                    title: Texts.get("Common.LearningProgress")
                    width: parent.width

                    InfoButton { accessibleName: Texts.get("MessageBox.Information") }
                }
                FormRow {
                    name: Texts.get("MailBox.Subject")
                    width: parent.width

                    TextField {
                        accessibleName: Texts.get("MailBox.Subject")
                        prompt: Texts.get("MailBox.Subject")

                        FieldSymbol { source: "iconMailbox" }
                    }
                }
                FormRow {
                    above: true
                    name: Texts.get("MailBox.To")
                    width: parent.width

                    TextField { accessibleName: Texts.get("MailBox.To") }
                }
                Row {
                    spacing: Guide.space5
                    width: parent.width

                    NamedValue { name: Texts.get("General.Classes"); value: "B, A1" }
                    NamedValue {
                        name: Texts.get("General.StartOfTraining")
                        oneLine: true
                        value: "12.03.2024"
                    }
                }
            }
        }
    }
    Row {
        spacing: Guide.margin

        Column {
            spacing: Guide.space3
            width: page.halfWidth

            ResultPanel {
                isCorrect: true
                title: Texts.get("ExamResult.Passed")
                width: parent.width
            }
            ResultPanel {
                info: Texts.get("Info.Open")
                title: Texts.get("Result.Wrong")
                width: parent.width

                InfoButton { accessibleName: Texts.get("MessageBox.Information") }
            }
        }
        QuietBox {
            height: empty.height
            width: page.halfWidth

            EmptyNotice {
                id: empty
                info: Texts.get("QuestionSearch.NoSearchTerm")
                title: Texts.get("Ebook.NoResult")
                width: parent.width
            }
        }
    }
}
