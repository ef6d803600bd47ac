import App.ExamControls

/// Starts a film on phones.
VideoCommandSkin {}
