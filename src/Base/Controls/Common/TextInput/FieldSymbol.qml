import QtQuick
import Varn.Components

/// Stands in a text field, before the text, and says what belongs there.
SWFSymbol {
    id: sign
    anchors.left: parent.left
    anchors.leftMargin: Guide.space4
    anchors.verticalCenter: parent.verticalCenter
    fill: Theme.color.toolButtonIconFill
    height: Guide.markIcon
    width: height
    z: 1

    Binding {
        property: "symbolRoom"
        target: sign.parent
        value: sign.width + Guide.space3
    }
}
