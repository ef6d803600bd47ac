import App.Menus

/// More ways to practise for the initial qualification.
TileMenuSkin {}
