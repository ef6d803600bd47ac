import App.ExamModels

/// Phones have the same list, in their own sizes.
ExamModelSelectionPopupElementSkin {}
