import Varn.Components
import App.Statistics

/// A small ring, whose inner field takes the colour of the button.
PraxisRing {
    ground: on.down ? "#A7A7A7" : on.over ? "#B4B4B4" : Theme.color.questionBackgroundFill
    innerColor: ground
    ringSize: 60
}
