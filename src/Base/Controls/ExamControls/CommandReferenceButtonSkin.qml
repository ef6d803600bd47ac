import App.ExamControls

/// Tells which vehicle the questions are about.
CommandSkin {}
