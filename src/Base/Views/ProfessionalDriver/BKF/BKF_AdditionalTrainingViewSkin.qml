import App.Menus

/// More ways to practise for the further training.
TileMenuSkin {}
