import QtQuick
import Varn.Components
import App.TextInputs

Page {
    id: page
    readonly property string words: Texts.rightToLeft ? "مرحبا" : "Lena Berg"

    Flow {
        anchors.left: parent.left
        anchors.right: parent.right
        spacing: Guide.space4

        TextField { text: page.words }
        TextField { prompt: Texts.get("Login.Password") }
        TextField { displayAsPassword: true; text: page.words }
        TextField { isError: true; text: page.words }
        TextField { enabled: false; text: page.words }
        TextField { enabled: false; prompt: Texts.get("Login.Password") }
        TextField { text: "lena.berg@example.org, lena.berg@example.org" }
        TextField {
            id: login
            symbolRoom: Guide.target
            prompt: Texts.get("Login.Password")
            Component.onCompleted: Qt.callLater(() => login.forceActiveFocus(Qt.TabFocusReason)) // once it is shown
            SWFSymbol {
                anchors.left: parent.left
                anchors.leftMargin: Guide.space3
                anchors.verticalCenter: parent.verticalCenter
                fill: Theme.color.toolButtonIconFill
                height: Guide.icon
                source: "iconPassword"
                width: height
            }
        }
    }
    Flow {
        anchors.left: parent.left
        anchors.right: parent.right
        spacing: Guide.space4

        CustomTextInput { text: page.words }
        CustomTextInput { prompt: Texts.get("Login.Password") }
        CustomTextInput { isError: true; text: page.words }
        CustomTextInput { enabled: false; text: page.words }
        CustomTextInput { skinClass: "CustomTextInputSkin"; text: page.words }
        CustomTextInput {
            displayAsPassword: true
            showPasswordButtonEnabled: true
            skinClass: "CustomTextInputSkin"
            text: page.words
        }
        QuestionTextInput { text: "15" }
        QuestionTextInput { prompt: "m" }
        FeedbackTextInput { text: "13,5" }
        FeedbackTextInput { skinClass: "FeedbackTextInputSkin"; text: "13,5" }
    }
    Flow {
        anchors.left: parent.left
        anchors.right: parent.right
        spacing: Guide.space4

        TextArea { text: page.words + "\n\n" + Array(20).fill(page.words).join(" ") }
        TextArea { prompt: Texts.get("Login.Password") }
        TextArea { enabled: false; text: page.words }
        TWTextArea { text: page.words }
        FeedbackTextArea { prompt: Texts.get("Login.Password") }
    }
}
