/// Phones have the tabs of tablets, in their own sizes.
AreaTabButtonSkin {}
