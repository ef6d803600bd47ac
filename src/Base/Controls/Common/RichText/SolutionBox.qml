import QtQuick
import Varn.Components
import App.Labels
import App.Scrollers

/// A framed quiet area in which a long text scrolls.
Rectangle {
    property alias richText: solution

    anchors.fill: parent
    border.color: Theme.color.buttonBorderFill
    border.width: Guide.line
    color: Theme.color.questionBackgroundFill
    implicitHeight: solution.implicitHeight + 2 * Guide.space3
    implicitWidth: 400
    radius: Guide.controlCorner

    Scroller {
        id: scroller
        anchors.fill: parent
        anchors.bottomMargin: Guide.space3
        anchors.topMargin: Guide.space3
        sideMargin: Guide.space3

        ShrinkingRichText {
            id: solution
            color: Theme.color.questionFontColor
            shrinking: false
        }
    }
}
