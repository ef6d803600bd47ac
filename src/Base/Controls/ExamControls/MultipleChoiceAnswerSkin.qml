import App.Buttons

/// An answer in an exam on tablets.
PlainAnswerSkin { chosenFill: "black" }
