import Varn.Components
import App.Scrollers

/// Scrolls tiles; its bar stands beside them, on the edge of the card.
Scroller {
    anchors.leftMargin: -sideMargin
    anchors.rightMargin: -sideMargin
    sideMargin: Guide.phone ? Guide.margin : Guide.cardPadding
}
