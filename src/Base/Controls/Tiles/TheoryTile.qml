import App.Menus
import App.Statistics

/// Leads to the theory training and shows how far the student is in it.
TileBase {
    skinClass: "TrainingTileSkin"
    statistic: TheoryStatistic { showTheory: true }
}
