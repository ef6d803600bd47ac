import App.Menus

/// One of many ways of practising in a phone's menu.
TileBase {
    skinClass: "SmallTileSkin"
}
