import App.BookPages

/// Phones have the same list, in their own sizes.
BookPageSelectionPopUpElementSkin {}
