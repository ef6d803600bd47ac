import QtQuick
import Varn.Components
import App.Buttons

/// A message over a screen.
Page {
    readonly property var message: ({
        title: Texts.get("MessageBox.Question"),
        text: Texts.get("Question.AbortMultipartExam"),
        yes: Texts.get("MessageBox.Yes"),
        no: Texts.get("MessageBox.No")
    })

    Sample {
        title: "MainButtonSkin"
        TouchButton { label: Texts.get("MessageBox.Ok"); skinClass: "MainButtonSkin" }
    }
}
