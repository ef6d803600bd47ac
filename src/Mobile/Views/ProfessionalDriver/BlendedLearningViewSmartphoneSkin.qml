import App.ProfessionalDriver

/// The online courses on phones.
BlendedLearningViewSkin {}
