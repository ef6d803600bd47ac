import App.Menus
import App.Statistics

/// Leads to an exam simulation at the end of the learning path.
TileBase {
    skinClass: "GuidedStepTileSkin"
    statistic: TheoryStatistic { showExam: true }
}
