import App.Menus

/// The ways to practise on phones.
TheoryTrainingViewSkin {}
