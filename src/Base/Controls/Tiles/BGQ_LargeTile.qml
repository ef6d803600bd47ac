import App.Menus

/// A way of practising in the menus of professional drivers.
TileBase {
    skinClass: "BGQ_LargeTileSkin"
}
