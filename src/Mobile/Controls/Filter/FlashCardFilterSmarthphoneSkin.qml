import App.PracticeStatus

/// The choice of a topic on phones.
FlashCardFilterSkin {}
