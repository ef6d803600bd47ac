import App.Menus

/// Leads to one way of learning.
TileBase {
    skinClass: "TrainingTileSkin"
}
