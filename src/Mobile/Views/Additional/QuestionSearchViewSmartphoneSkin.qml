import QtQuick
import Varn.Components
import App.Additional
import App.Design
import App.Scrollers

/// The search above its results. While there are none, a picture fills their place.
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
    implicitHeight: 570
    implicitWidth: 960

    Rectangle {
        anchors.fill: parent
        color: Theme.color.tileHeaderBackgroundFill
    }
    SearchRow {
        id: search
        anchors.left: parent.left
        anchors.right: parent.right
    }
    Rectangle {
        id: notice
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: search.bottom
        color: Theme.color.questionBackgroundFill
        height: visible ? Math.max(112, message.height) : 0
        visible: skin.on.noResult

        EmptyNotice {
            id: message
            anchors.verticalCenter: parent.verticalCenter
            info: Texts.get("QuestionSearch.NoResult.Info")
            title: Texts.get("QuestionSearch.NoResult")
            width: parent.width
        }
        HDividingRule {
            anchors.bottom: parent.bottom
            width: parent.width
        }
    }
    Item {
        id: place
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: notice.bottom
        clip: true

        FailsafeImage {
            id: ground
            anchors.fill: parent
            crop: true
            visible: skin.hostComponent.isEmpty
        }
        FailsafeImage {
            id: picture
            anchors.centerIn: parent
            height: Math.min(200, parent.height)
            visible: skin.hostComponent.isEmpty
            width: height
        }
        Scroller {
            id: scroller
            anchors.fill: parent

            DataGroup {
                id: questions
                itemRenderer: "QuestionSearchItemRenderer"
            }
        }
    }
}
