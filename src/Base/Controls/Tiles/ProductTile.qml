import App.Menus

/// Leads to one of the student's products.
TileBase {
    skinClass: "ProductTileSkin"
}
