import QtQuick
import Varn.Components
import App.Labels
import App.Scrollers

/// The open message, which scrolls when it is long.
Scroller {
    id: scroller
    property alias bodyDisplay: body
    property alias dateDisplay: date
    property alias personDisplay: person
    property alias subjectDisplay: subject

    sideMargin: Guide.cardPadding

    Column {
        bottomPadding: Guide.space3
        spacing: Guide.space1
        topPadding: Guide.space3

        Label {
            id: subject
            color: Theme.color.tileHeaderFontColor
            font.bold: true
            font.pixelSize: Guide.headingText
            width: parent.width
            wrapMode: Text.Wrap
        }
        Flow {
            bottomPadding: Guide.space3
            spacing: Guide.space4
            width: parent.width

            Label {
                id: person
                color: Theme.color.tileFontColor
                font.pixelSize: Guide.labelText
                width: Math.min(implicitWidth, parent.width)
                wrapMode: Text.Wrap
            }
            Label {
                id: date
                color: Theme.color.tileFontColor
                font.pixelSize: Guide.labelText
            }
        }
        ReachableText {
            id: body
            width: parent.width
        }
    }
}
