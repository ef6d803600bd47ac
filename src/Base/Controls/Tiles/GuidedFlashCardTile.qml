import App.Menus
import App.Statistics

/// Leads to the flash cards at the end of the learning path.
TileBase {
    skinClass: "GuidedStepTileSkin"
    statistic: TheoryStatistic { showTheory: true }
}
