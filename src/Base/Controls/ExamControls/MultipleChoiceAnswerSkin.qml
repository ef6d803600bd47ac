import App.Buttons

/// An answer in an exam on tablets.
AnswerSkin { chosenFill: "black" }
