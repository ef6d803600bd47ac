import QtQuick
import Varn.Components

/// Days, hours and minutes, each with its unit as long as it is there.
Row {
    property alias lblDays: days.figure
    property alias lblHours: hours.figure
    property alias lblMinutes: minutes.figure

    spacing: Guide.space5

    component Figure: Row {
        id: pair
        property alias figure: figure
        required property string many
        required property string one

        spacing: Guide.space2

        Label {
            id: figure
            color: Theme.color.themeFontColor
            font.bold: true
            font.pixelSize: Guide.figureText
        }
        Label {
            anchors.baseline: figure.baseline
            color: Theme.color.tileFontColor
            text: Texts.get("LearningState." + (figure.text === "1" ? pair.one : pair.many))
            visible: figure.visible
        }
    }

    Figure {
        id: days
        many: "Days"
        one: "Day"
    }
    Figure {
        id: hours
        many: "Hours"
        one: "Hour"
    }
    Figure {
        id: minutes
        many: "Minutes"
        one: "Minute"
    }
}
