import App.Menus

/// Further ways to practise on phones.
AdditionalTrainingViewSkin {}
