import Varn.Components

/// A message without a choice.
Page {
    readonly property var message: ({
        title: Texts.get("MessageBox.Information"),
        text: Texts.get("Info.MediaCache")
    })
}
