import App.Menus

/// The ways to practise.
TileMenuSkin {}
