import App.QuestionBars

/// With fewer aids, there is room for their names.
QuestionToolBarSmartphoneSkin {}
