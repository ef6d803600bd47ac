import QtQuick
import Varn.Components
import App.Lessons

/// The day and the time, each behind its sign.
Skin {
    id: skin
    property TheoryLessonDateRenderer hostComponent
    property alias labelDisplay: day

    implicitHeight: Guide.phone ? 40 : 28
    implicitWidth: 320

    component Sign: SWFSymbol {
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.color.themeFill
        height: Guide.markIcon
        width: height
    }

    Row {
        anchors.left: parent.left
        anchors.verticalCenter: parent.verticalCenter
        spacing: Guide.space2

        Sign { source: "iconCalendar" }
        Label {
            id: day
            font.bold: true
            font.pixelSize: Guide.labelText
        }
        Item { height: 1; width: Guide.space3 - Guide.space2 }
        Sign { source: "symbolClock" }
        Label {
            font.pixelSize: Guide.labelText
            text: skin.hostComponent.time
        }
    }
}
