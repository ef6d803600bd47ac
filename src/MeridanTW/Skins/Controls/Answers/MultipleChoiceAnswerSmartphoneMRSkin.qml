import App.Buttons

/// An answer in this edition's exams on phones.
PlainAnswerSkin {}
