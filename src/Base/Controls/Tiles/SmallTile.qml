import App.Menus

/// One of many ways of practising in a menu.
TileBase {
    skinClass: "SmallTileSkin"
}
