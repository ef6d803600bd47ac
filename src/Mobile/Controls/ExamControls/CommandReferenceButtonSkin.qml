import App.MobileExamControls

/// Tells which vehicle the questions are about.
CommandIconSkin {}
