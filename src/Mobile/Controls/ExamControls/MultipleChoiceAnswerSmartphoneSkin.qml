import App.Buttons

/// An answer in an exam on phones.
AnswerSkin { chosenFill: "black" }
