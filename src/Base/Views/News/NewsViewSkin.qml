import QtQuick
import Varn.Components
import App.Design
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
    // The feed has none, cannot be reached, or has only kinds that the student does not want to see.
    EmptyNotice {
        title: Texts.get(skin.hostComponent.hasFailed ? "InfoPage.NotLoaded" : "General.Empty")
        visible: articles.dataProvider.length === 0
        width: parent.width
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
