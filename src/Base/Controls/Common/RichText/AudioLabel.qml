import App.Labels

/// A label that the student can have read aloud.
ShrinkingLabel {
    property alias audioEnabled: area.audioEnabled

    ReadAloudArea { id: area }
}
