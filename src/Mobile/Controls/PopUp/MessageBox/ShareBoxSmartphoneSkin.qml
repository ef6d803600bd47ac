import App.PopUps

/// Phones have the same box, in their own sizes.
ShareBoxSkin {}
