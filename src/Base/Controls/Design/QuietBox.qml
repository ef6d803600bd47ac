import QtQuick
import Varn.Components

/// A grey box that groups things on a card.
Rectangle {
    color: Theme.color.questionBackgroundFill
    radius: Guide.controlCorner
}
