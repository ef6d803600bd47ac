import App.Buttons

/// An answer in the partner's exam. A chosen one keeps its look while it is pressed.
MultipleChoiceAnswerSkin {}
