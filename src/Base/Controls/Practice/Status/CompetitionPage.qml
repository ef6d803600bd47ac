import Varn.Components
import App.InfoPages
import App.Scrollers

/// What can be won by those who rate their training.
Scroller {
    sideMargin: Guide.cardPadding

    InfoPageWithoutHeader {
        infoPageKey: "Tarnwick.Competition.Info"
        unauthorized: true
    }
}
