import App.Menus

/// A large tile with the finished chapters.
TrainingTileSkin {
}
