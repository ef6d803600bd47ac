import App.Menus

/// Leads professional drivers to an exam, and to those that they have taken.
TileBase {
    skinClass: "DriverExamTileSkin"
}
