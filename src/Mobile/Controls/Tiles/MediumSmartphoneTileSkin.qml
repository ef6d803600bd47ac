import App.Menus

/// The title below its icon.
LargeSmartphoneTileSkin {
    implicitHeight: 130
    showsInfo: false
}
