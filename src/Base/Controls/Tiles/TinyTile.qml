import App.Menus

/// Leads to something to look up, below the ways of practising.
TileBase {
    skinClass: "TinyTileSkin"
}
