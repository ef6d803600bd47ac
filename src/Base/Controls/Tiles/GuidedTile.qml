import App.Menus

/// Leads on with the guided learning path and shows how far the student has come.
TileBase {
    skinClass: "GuidedTileSkin"
}
