import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Downloads
import App.Labels
import App.Scrollers

/// A hint, the list, and the buttons below it, in the card of the screen.
Skin {
    id: skin
    property alias btnDownload: download
    property alias btnSkip: skip
    property alias dgTypes: types
    property MediaItemCacheView hostComponent

    skinStates: "normal withoutHint"
    implicitHeight: Guide.phone ? 570 : 466
    implicitWidth: Guide.phone ? 936 : 1024

    Card {
        anchors.fill: parent
        flat: true
        visible: Guide.phone
    }
    Item {
        anchors.fill: parent

        QuietBox {
            id: hint
            anchors.left: parent.left
            anchors.margins: Guide.cardPadding
            anchors.right: parent.right
            anchors.top: parent.top
            height: Math.max(icon.height, info.height) + 2 * Guide.space3
            visible: !skin.on.withoutHint

            SWFSymbol {
                id: icon
                anchors.left: parent.left
                anchors.leftMargin: Guide.space4
                anchors.verticalCenter: parent.verticalCenter
                fill: Theme.color.themeFill
                height: Guide.icon
                source: "iconDownload"
                width: height
            }
            ShrinkingLabel {
                id: info
                anchors.left: icon.right
                anchors.leftMargin: Guide.space4
                anchors.right: parent.right
                anchors.rightMargin: Guide.space4
                anchors.verticalCenter: parent.verticalCenter
                horizontalAlignment: Text.AlignLeft
                maxDisplayedLines: 3
                text: Texts.get("Info.Command.MediaCache")
            }
        }
        Scroller {
            id: list
            anchors.bottom: buttons.top
            anchors.bottomMargin: Guide.space4
            anchors.left: parent.left
            anchors.right: parent.right
            anchors.top: hint.visible ? hint.bottom : parent.top
            anchors.topMargin: Guide.space4
            sideMargin: Guide.cardPadding

            DataGroup {
                id: types
                itemRenderer: "MediaItemTypeItemRenderer"
                layout: ListLayout { gap: Guide.space5 }
            }
        }
        EmptyNotice {
            anchors.left: list.left
            anchors.right: list.right
            anchors.top: list.top
            title: Texts.get("General.Empty")
            visible: types.dataProvider.length === 0
        }
        Footer {
            id: buttons

            ContinueButton { id: skip }
            ContinueDefaultButton {
                id: download
                iconSource: "iconDownload"
                label: Texts.get("MediaItemCache.Download")
            }
        }
    }
}
