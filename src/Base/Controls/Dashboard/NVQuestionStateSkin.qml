import App.Dashboard

/// Professional drivers answer open questions, too.
QuestionStateSkin { hasOpenQuestions: true }
