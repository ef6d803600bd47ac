import App.PracticeStatus

/// Open questions on phones.
FlashCardStatusSmartphoneSkin { wrongResult: "" }
