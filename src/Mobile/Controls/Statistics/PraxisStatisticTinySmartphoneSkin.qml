import Varn.Components
import App.Statistics

/// A small ring, which fingers leave as it is.
PraxisRing {
    ground: Theme.color.questionBackgroundFill
    innerColor: ground
    ringSize: 90
}
