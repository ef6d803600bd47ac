import App.ProfessionalDriver

/// The chapters of the e-book on phones.
EbookLearningViewSkinMR {}
