import App.Dashboard

/// Professional drivers answer open questions, too.
QuestionStateSmartphoneSkin { hasOpenQuestions: true }
