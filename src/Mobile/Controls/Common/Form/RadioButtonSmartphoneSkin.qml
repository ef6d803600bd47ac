import App.FormControls

/// A radio button on phones.
RadioButtonSkin {}
