import QtQuick
import Varn.Components
import App.Additional
import App.Design
import App.Scrollers

/// The pages side by side in a card that fills the screen.
Skin {
    property alias bookPageGroup: pages
    property SyncBookPageSelectionView hostComponent

    implicitHeight: 600
    implicitWidth: 1064

    Card {
        anchors.fill: parent
        anchors.margins: Guide.margin

        Scroller {
            anchors.fill: parent
            anchors.margins: Guide.cardPadding

            DataGroup {
                id: pages
                itemRenderer: "BookPagePreviewItemRenderer"
                layout: FlowLayout {
                    columnWidth: Math.floor((pages.width - 2 * horizontalGap) / 3)
                    horizontalGap: Guide.space4
                    verticalGap: Guide.space4
                }
            }
        }
    }
}
