import App.Buttons

/// The same, with icon and label together in the middle.
WhiteLeftIconButtonSkin { isRow: true }
