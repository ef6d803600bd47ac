import App.Statistics

/// The chapters of the e-book on this edition's phones.
EbookStatisticSkinMR {}
