import QtQuick
import Varn.Components

/// The box that shows whether something is chosen: with a tick, or round where only one thing can be.
Rectangle {
    id: box
    property bool checked: false
    property color checkedFill: Theme.color.themeFill
    property bool round: false
    property alias symbol: tick.source
    property alias tickFill: tick.fill
    property color uncheckedBorderFill: Theme.color.toolButtonIconFill
    property color uncheckedFill: Theme.color.checkBoxBackgroundFill

    border.color: checked ? checkedFill : uncheckedBorderFill
    border.width: Guide.strongLine
    color: checked ? checkedFill : uncheckedFill
    height: Guide.tickBox
    radius: round ? width / 2 : Guide.markCorner
    width: height

    SWFSymbol {
        id: tick
        anchors.centerIn: parent
        fill: Theme.color.themeIconFill
        height: Math.min(Guide.markIcon, parent.height)
        source: "iconQuestionSelect"
        visible: box.checked
    }
}
