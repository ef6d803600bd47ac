import QtQuick
import Varn.Components
import App.Additional
import App.Design
import App.Labels
import App.Players

/// The chapters, and beside them what is being read.
Skin {
    id: skin
    property alias audioGroup: list.group
    property AudioBookView hostComponent
    property alias lblEntry: entry
    property alias lblLection: chapter
    property alias mp3Player: player
    property alias scroller: list.scroller

    implicitHeight: 446
    implicitWidth: 1024

    Card {
        id: card
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.top: parent.top
        width: (parent.width - Guide.margin) / 2

        AidList {
            id: list
            anchors.fill: parent
            empty: skin.hostComponent.isEmpty
            failed: skin.hostComponent.hasFailed
            notice: Texts.get("AudioBook.Notice")
        }
    }
    Card {
        anchors.bottom: parent.bottom
        anchors.right: parent.right
        anchors.top: parent.top
        width: card.width

        SWFSymbol {
            id: picture
            anchors.left: parent.left
            anchors.margins: Guide.cardPadding
            anchors.right: parent.right
            anchors.top: parent.top
            source: "decoAudioBook"

            RoundedCorners {}
        }
        Column {
            anchors.left: picture.left
            anchors.right: picture.right
            anchors.top: picture.bottom
            anchors.topMargin: Guide.cardPadding

            ShrinkingLabel {
                id: chapter
                color: Theme.color.tileFontColor
                font.pixelSize: Guide.labelText
                maxDisplayedLines: 1
                width: parent.width
            }
            ShrinkingLabel {
                id: entry
                color: Theme.color.tileHeaderFontColor
                font.bold: true
                font.pixelSize: Guide.titleText
                maxDisplayedLines: 2
                width: parent.width
            }
        }
        AudioBookPlayer {
            id: player
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.margins: Guide.cardPadding
            anchors.right: parent.right
            autoPlay: true
        }
    }
}
