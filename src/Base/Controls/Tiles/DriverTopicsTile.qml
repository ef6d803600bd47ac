import App.Menus
import App.Statistics

/// Leads professional drivers to their topics and shows how far they are in them.
TileBase {
    skinClass: "TrainingTileSkin"
    statistic: TheoryStatistic {
        showTheory: true
        showTopics: true
        skinClass: "NVTheoryStatisticTileSkin"
    }
}
