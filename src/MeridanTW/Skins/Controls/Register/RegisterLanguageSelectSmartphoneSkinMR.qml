import App.Register

/// The same in this edition, whose languages are others.
RegisterLanguageSelectSmartphoneSkin {}
