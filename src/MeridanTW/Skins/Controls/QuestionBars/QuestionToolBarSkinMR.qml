import App.QuestionBars

/// Closed by the button that opened it.
LearningAids {}
