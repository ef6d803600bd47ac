import QtQuick
import Varn.Components
import App.Buttons

Page {
    id: page
    readonly property real answerWidth: Guide.phone ? 499 : 504

    Grid {
        anchors.left: parent.left
        columnSpacing: Guide.space4
        columns: Guide.phone ? 1 : 2
        rowSpacing: Guide.targetGap

        Repeater {
            model: [
                { name: "normal" },
                { name: "selected", selected: true },
                { name: "pointer over", state: "over" },
                { name: "pressed", state: "down" },
                { name: "locked", enabled: false },
                { name: "locked, selected", enabled: false, selected: true },
                { name: "one of them", singleChoice: true },
                { name: "one of them, selected", singleChoice: true, selected: true },
                { name: "right, chosen", showFeedback: true, correctAnswer: true, selected: true },
                { name: "right, missed", showFeedback: true, correctAnswer: true },
                { name: "wrong, chosen", showFeedback: true, selected: true },
                { name: "wrong, left out", showFeedback: true },
                { name: "one of them, wrong", showFeedback: true, singleChoice: true, selected: true },
                { name: "one of them, missed", showFeedback: true, singleChoice: true, correctAnswer: true },
                { name: "keyboard focus", focus: true }
            ]

            MultipleChoiceAnswer {
                id: answer
                required property var modelData
                correctAnswer: modelData.correctAnswer ?? false
                enabled: modelData.enabled ?? true
                label: Texts.rightToLeft ? Texts.get("Command.GuestLogin") : modelData.name
                selected: modelData.selected ?? false
                showFeedback: modelData.showFeedback ?? false
                singleChoice: modelData.singleChoice ?? false
                width: page.answerWidth
                Component.onCompleted: {
                    if (modelData.state)
                        skin.setCurrentState(modelData.state)
                    if (modelData.focus)
                        Qt.callLater(() => answer.forceActiveFocus(Qt.TabFocusReason)) // once it is shown
                }
            }
        }
    }
    Label {
        anchors.left: parent.left
        font.bold: true
        font.pixelSize: Guide.labelText
        text: "Long, and too long for their height"
    }
    Repeater {
        model: [undefined, Guide.answerHeight]

        MultipleChoiceAnswer {
            required property var modelData
            anchors.left: parent.left
            correctAnswer: true
            height: modelData ?? implicitHeight
            label: Array(Guide.phone ? 3 : 5).fill(Texts.get("Command.GuestLogin")).join(", ") + "."
            showFeedback: true
            width: page.answerWidth
        }
    }
}
