import App.Menus

/// A way of practising in a phone's menu whose title says enough.
TileBase {
    skinClass: "MediumSmartphoneTileSkin"
}
