import App.Menus

/// A way of practising in a menu, with a text and a picture.
TileBase {
    skinClass: "LargeTileSkin"
}
