import QtQuick
import Varn.Components
import App.Buttons
import App.InfoPages
import App.Scrollers

/// The page scrolls above a band with the button of the video tour, where there is one.
Skin {
    id: skin
    property alias btnVideoTour: tour
    property alias cntInfoPage: content
    property alias cntLinks: content.cntLinks
    property alias fctLink: content.fctLink
    property alias grpBody1: content.grpBody1
    property HelpPage hostComponent
    property alias imageDisplay: content.imageDisplay
    property alias lblImageReference: content.lblImageReference
    property alias lblTitle: content.lblTitle
    property alias rtxtBody1: content.rtxtBody1
    property alias rtxtBody2: content.rtxtBody2
    property alias rtxtFaqAndSupport: content.rtxtFaqAndSupport

    skinStates: "Default VideoTour"
    implicitHeight: Math.max(Guide.target, content.y + content.implicitHeight) + (band.visible ? band.height : 0)
    implicitWidth: 600

    Scroller {
        anchors.bottom: band.visible ? band.top : parent.bottom
        anchors.left: parent.left
        anchors.leftMargin: -sideMargin
        anchors.right: parent.right
        anchors.rightMargin: -sideMargin
        anchors.top: parent.top
        sideMargin: Guide.space4

        Item {
            height: content.y + content.height

            InfoPageContent {
                id: content
                page: skin.hostComponent
                y: Guide.phone ? Guide.space3 : 0 // below the line of the title
            }
        }
    }
    Item {
        id: band
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        height: tour.height + Guide.space3
        visible: skin.on.VideoTour

        Rectangle {
            anchors.left: parent.left
            anchors.right: parent.right
            antialiasing: true
            color: Theme.color.buttonBorderFill
            height: Guide.line
        }
        IconButton {
            id: tour
            anchors.bottom: parent.bottom
            anchors.right: parent.right
            iconSource: "iconPlayVideo"
            label: Texts.get("Help.VideoTour")
            skinClass: "MainButtonSkin"
        }
    }
}
