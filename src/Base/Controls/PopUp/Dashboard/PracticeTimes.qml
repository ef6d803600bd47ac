import QtQuick
import Varn.Components

/// Days, hours and minutes, each with its unit as long as it is there.
Row {
    property alias lblDays: days
    property alias lblHours: hours
    property alias lblMinutes: minutes

    spacing: Guide.space3

    component Figure: Label {
        color: Theme.color.themeFontColor
        font.bold: true
        font.pixelSize: Guide.figureText
    }
    component Unit: Label {
        required property Label figure
        required property string one
        required property string many

        anchors.baseline: figure.baseline
        color: Theme.color.tileFontColor
        rightPadding: Guide.space2
        text: Texts.get("LearningState." + (figure.text === "1" ? one : many))
        visible: figure.visible
    }

    Figure { id: days }
    Unit {
        figure: days
        many: "Days"
        one: "Day"
    }
    Figure { id: hours }
    Unit {
        figure: hours
        many: "Hours"
        one: "Hour"
    }
    Figure { id: minutes }
    Unit {
        figure: minutes
        many: "Minutes"
        one: "Minute"
    }
}
