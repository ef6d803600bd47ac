import Varn.Components
import App.Statistics

/// The theory statistic in the tiles of professional drivers: what is neither right nor wrong is in their own words.
TheoryFigures {
    id: skin
    property alias lblOpenAnsweredCount: skin.restCount

    countsGap: Guide.phone ? Guide.space2 : Guide.space3
    countSize: Guide.phone ? Guide.labelText : Guide.bodyText
    rest.result: "open"
}
