import App.QuestionBars

/// The learning aids when the student looks through an exam: of what they open only the short help stands here.
LearningAids { skinStates: "normal hint1:hintStates termTranslation" }
