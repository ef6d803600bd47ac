import QtQuick
import Varn.Components
import App.Additional
import App.Design
import App.Scrollers

/// The search and its results beside a picture.
Skin {
    id: skin
    property alias btnSearch: search.btnSearch
    property alias decoImage: ground
    property QuestionSearchView hostComponent
    property alias overlayImage: picture
    property alias questionGroup: questions
    property alias scroller: scroller
    property alias tiSearchTerm: search.tiSearchTerm

    skinStates: "normal noResult"
    implicitHeight: 446
    implicitWidth: 1024

    Card {
        id: card
        anchors.fill: parent

        FailsafeImage {
            id: ground
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.top: parent.top
            crop: true
            radius: card.radius
            width: 230 + card.radius
        }
        FailsafeImage {
            id: picture
            anchors.left: parent.left
            anchors.leftMargin: (230 - width) / 2
            anchors.verticalCenter: parent.verticalCenter
            height: width
            width: 180
        }
        // The ground ends in a straight line.
        Rectangle {
            id: results
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.leftMargin: 230
            anchors.right: parent.right
            anchors.top: parent.top
            color: card.color
            radius: card.radius
        }
        Rectangle {
            anchors.bottom: parent.bottom
            anchors.left: results.left
            anchors.top: parent.top
            color: card.color
            width: card.radius
        }
        VDividingRule {
            anchors.bottom: parent.bottom
            anchors.right: search.left
            anchors.top: parent.top
        }
        SearchRow {
            id: search
            anchors.left: results.left
            anchors.right: parent.right
            anchors.top: parent.top
        }
        Scroller {
            id: scroller
            anchors.bottom: parent.bottom
            anchors.bottomMargin: Guide.space3
            anchors.left: search.left
            anchors.right: parent.right
            anchors.top: search.bottom
            visible: !skin.on.noResult

            DataGroup {
                id: questions
                itemRenderer: "QuestionSearchItemRenderer"
            }
        }
        EmptyNotice {
            anchors.left: search.left
            anchors.right: parent.right
            anchors.top: search.bottom
            info: Texts.get("QuestionSearch.NoResult.Info")
            title: Texts.get("QuestionSearch.NoResult")
            visible: skin.on.noResult
        }
    }
}
