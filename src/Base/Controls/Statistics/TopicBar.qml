import Varn.Components
import App.Statistics

/// The shares of one topic in a row of a list.
PercentageBar {
    borderWeight: 1
    enableGlowFilters: false
    implicitHeight: Guide.phone ? 18 : 12
    implicitWidth: Guide.phone ? 220 : 114
}
