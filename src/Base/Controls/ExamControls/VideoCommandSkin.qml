import App.ExamControls

/// Starts the film of a question, as long as the exam allows it.
CommandSkin { opacity: on.disabled ? 0.5 : 1 }
