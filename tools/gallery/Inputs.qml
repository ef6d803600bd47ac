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
}
