import QtQuick
import Varn.Components

/// The icon of the learning progress on its plate, as all buttons that open it have it.
Rectangle {
    required property Skin button
    readonly property string look: button.on.down ? "_Down" : button.on.over ? "_Over" : ""

    color: Theme.color["dashboardButtonFill" + look]
    implicitHeight: Guide.target
    implicitWidth: Guide.target
    radius: Guide.controlCorner

    SWFSymbol {
        anchors.centerIn: parent
        fill: Theme.color["dashboardButtonIconFill" + parent.look]
        height: Guide.menuIcon
        source: "iconProgress"
        width: height
    }
}
