import App.PracticeStatus

/// The flash cards of this edition.
FlashCardStatusSkin {}
