import App.Buttons

/// An answer on phones.
MultipleChoiceAnswerSkin {}
