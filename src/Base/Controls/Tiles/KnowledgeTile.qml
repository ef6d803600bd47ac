import App.Menus
import App.Statistics

/// Leads to the fields of knowledge and shows how far the student is in them.
TileBase {
    skinClass: "TrainingTileSkin"
    statistic: TheoryStatistic {
        showPracticeByKnowledge: true
        showTheory: true
    }
}
