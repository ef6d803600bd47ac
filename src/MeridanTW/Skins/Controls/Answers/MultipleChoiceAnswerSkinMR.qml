import App.Buttons

/// An answer on this edition's tablets.
PlainAnswerSkin {}
