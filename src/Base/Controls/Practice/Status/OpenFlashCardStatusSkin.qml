import App.PracticeStatus

/// Open questions are not wrong before they are practised.
FlashCardStatusSkin { wrongResult: "" }
