import App.Menus

/// Leads to the theory training and shows how far the student is in it.
TileBase {
    skinClass: "TrainingTileSkin"
}
