import App.Buttons

/// An answer in an exam on phones.
PlainAnswerSkin { chosenFill: "black" }
