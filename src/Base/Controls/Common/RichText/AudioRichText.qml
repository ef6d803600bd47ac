import App.Labels

/// Text in several formats that the student can have read aloud.
ShrinkingRichText {
    property alias audioEnabled: area.audioEnabled

    ReadAloudArea { id: area }
}
