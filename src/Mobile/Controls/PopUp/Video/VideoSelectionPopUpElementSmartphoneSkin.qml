/// Phones have the same list, in their own sizes.
VideoSelectionPopUpElementSkin {}
