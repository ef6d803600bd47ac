import App.QuestionBars

/// The picture in the partner's exam, whose screen asks for it by name.
VariationBarSkin {}
