import App.MobileExamControls

/// Ends the exam, or the look through it.
CommandIconSkin {}
