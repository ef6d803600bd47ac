import App.Statistics

/// The theory statistic on phones.
TheoryStatisticSkin {}
