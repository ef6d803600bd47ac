import QtQuick
import Varn.Components
import App.News
import App.Scrollers

/// White cards below one another on a quiet ground.
Skin {
    id: skin
    property NewsView hostComponent
    property alias menuGroup: articles
    property alias menuScroller: scroller

    implicitHeight: Guide.phone ? 570 : 486
    implicitWidth: Guide.phone ? 960 : 1064

    Rectangle {
        anchors.fill: parent
        color: Theme.color.questionBackgroundFill
        // On desktops it keeps its distance from the bars.
        radius: skin.hostComponent.y > 0 ? Guide.cardCorner : 0
    }
    Scroller {
        id: scroller
        anchors.fill: parent
        sideMargin: Guide.margin

        Column {
            bottomPadding: Guide.space3
            topPadding: Guide.space3

            DataGroup {
                id: articles
                itemRenderer: "NewsItemRenderer"
                layout: ListLayout { gap: Guide.space3 }
                width: parent.width
            }
        }
    }
}
