import QtQuick
import Varn.Components

/// How many questions of an exam have no answer yet.
Row {
    property alias label: label

    height: Guide.target
    spacing: Guide.space2

    SWFSymbol {
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.color.themeFill
        height: Guide.icon
        source: "iconExamSimulation"
        width: height
    }
    Label {
        id: label
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.tileDarkFontColor
    }
}
