import App.Menus

/// A way of practising in a menu whose title says enough.
TileBase {
    skinClass: "MediumTileSkin"
}
