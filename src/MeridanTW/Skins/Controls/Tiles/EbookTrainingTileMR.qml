import QtQuick
import Varn.Components
import App.Menus
import App.Statistics

/// Leads to the e-book and shows how many chapters are done.
TileBase {
    skinClass: "TrainingTileSkin"
    statistic: Column {
        // The bar stands on one line with that of the theory tile, which has a row of marks below it.
        bottomPadding: Guide.markIcon + Guide.space3

        EbookStatistic { width: parent.width }
    }
}
