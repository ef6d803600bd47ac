import App.Menus

/// As high as the tiles of other menus, but without a picture.
TileBaseSkin {
    implicitHeight: 154
}
