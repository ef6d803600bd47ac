import QtQuick
import Varn.Components
import App.Buttons
import App.Labels

/// An answer in the exam of professional drivers on phones. Afterwards the terms in it are underlined.
AnswerSkin {
    id: skin
    property alias richDisplay: rich

    text.audioEnabled: false
    textHeight: rich.implicitHeight

    AudioRichText {
        id: rich
        anchors.fill: parent
        audioEnabled: skin.hostComponent.audioEnabled
        color: skin.text.color
        font.pixelSize: skin.text.font.pixelSize
        horizontalAlignment: Text.AlignLeft
        parent: skin.text
        verticalAlignment: Text.AlignVCenter
    }
}
