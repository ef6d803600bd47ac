import App.Menus

/// A large tile with the learning state of all questions.
TrainingTileSkin {
}
