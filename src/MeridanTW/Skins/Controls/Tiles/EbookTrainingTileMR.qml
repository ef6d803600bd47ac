import App.Menus

/// Leads to the e-book and shows how many chapters are done.
TileBase {
    skinClass: "TrainingTileSkin"
}
