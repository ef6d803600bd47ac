import QtQuick
import Varn.Components
import App.Labels

Page {
    id: page
    readonly property string sentence: Texts.get("Command.GuestLogin") + ". " + Texts.get("Command.Login") + "."

    Repeater {
        model: [400, 160, 90]

        Rectangle {
            anchors.left: parent.left
            id: frame
            required property int modelData
            border.color: Theme.color.buttonBorderFill
            height: Guide.buttonHeight
            width: modelData

            ShrinkingLabel {
                anchors.fill: parent
                text: page.sentence
            }
        }
    }
    AudioLabel {
        anchors.left: parent.left
        anchors.right: parent.right
        horizontalAlignment: Text.AlignLeft
        text: page.sentence
    }
    AudioRichText {
        anchors.left: parent.left
        anchors.right: parent.right
        textFlow: "<p>" + page.sentence + "</p><ul><li><b>" + page.sentence + "</b></li><li><u>" + page.sentence
            + "</u></li></ul><p><font color='#cc2929'>" + page.sentence
            + "</font> <a href='https://example.org'>example.org</a></p>"
    }
    ReachableText {
        anchors.left: parent.left
        anchors.right: parent.right
        text: page.sentence
    }
    ScrollableRichText {
        anchors.left: parent.left
        height: 3 * Guide.target
        width: 400
        Component.onCompleted: skin.richText.text = Array(12).fill(page.sentence).join("\n")
    }
}
