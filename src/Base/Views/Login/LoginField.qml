import QtQuick
import Varn.Components

/// A text field with a symbol that says what belongs into it.
TextField {
    id: field
    required property string symbol

    symbolRoom: sign.width + Guide.space3

    SWFSymbol {
        id: sign
        anchors.left: parent.left
        anchors.leftMargin: Guide.space4
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.color.toolButtonIconFill
        height: Guide.markIcon
        source: field.symbol
        width: height
        z: 1
    }
}
