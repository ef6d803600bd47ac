import Varn.Components
import App.Statistics

/// The inner field of the ring answers to the pointer.
PraxisRing {
    innerColor: on.down ? Theme.color.percentageInnerBackground_Down
              : on.over ? Theme.color.percentageInnerBackground_Over : Theme.color.percentageInnerBackground
}
