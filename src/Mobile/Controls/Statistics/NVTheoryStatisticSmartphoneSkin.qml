import App.Statistics

/// The same on phones.
NVTheoryStatisticSkin {}
