import App.Menus

/// A way of practising in a phone's menu, with a text.
TileBase {
    skinClass: "LargeSmartphoneTileSkin"
}
