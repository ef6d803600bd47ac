import App.Buttons

/// The main command of a screen in words.
LabelledCommandButtonSkin { main: true }
