import App.ExamControls

/// Starts a film on tablets.
VideoCommandSkin {}
