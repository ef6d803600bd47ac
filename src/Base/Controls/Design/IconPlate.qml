import QtQuick
import Varn.Components

/// A filled square with an icon on it. Without an icon there is none.
Rectangle {
    property alias fill: symbol.fill
    property alias iconSource: symbol.source
    property alias symbol: symbol

    color: Theme.color.themeFill
    height: width
    radius: Guide.controlCorner
    visible: symbol.source !== ""
    width: Guide.iconPlate

    SWFSymbol {
        id: symbol
        anchors.centerIn: parent
        fill: Theme.color.themeIconFill
        height: Guide.icon
        width: height
    }
}
