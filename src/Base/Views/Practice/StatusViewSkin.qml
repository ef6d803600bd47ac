import QtQuick
import Varn.Components
import App.Design
import App.Practice

/// Two cards: a choice or a picture, and beside it how far the student is.
Skin {
    id: skin
    property alias breadcrumb: header.breadcrumb
    property alias decoImage: decoImage
    property alias decoRightImage: decoRightImage
    property alias filterContainer: filterContainer
    property StatusView hostComponent
    property alias lblSubtitle: header.lblSubtitle
    property alias lblTitle: header.lblTitle
    property alias statusContainer: statusContainer

    implicitHeight: 446
    implicitWidth: 1024

    Card {
        id: start
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.top: parent.top
        width: (parent.width - Guide.margin) / 2

        StatusTitle {
            id: header
            anchors.left: parent.left
            anchors.right: parent.right
            // A choice of questions has a title; what stands beside questionnaires has only the subtitle.
            iconSource: filterContainer.children.length > 0 && lblTitle.visible ? "iconFilter" : "iconQuestionHeader"
        }
        FailsafeImage {
            id: decoImage
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.margins: Guide.cardPadding
            anchors.right: parent.right
            anchors.top: header.bottom
            anchors.topMargin: 0
            crop: true
            radius: Guide.controlCorner
        }
        Item {
            id: filterContainer
            anchors.bottom: parent.bottom
            anchors.bottomMargin: Guide.space3
            anchors.left: parent.left
            anchors.right: parent.right
            anchors.top: header.bottom
        }
    }
    Card {
        anchors.bottom: parent.bottom
        anchors.right: parent.right
        anchors.top: parent.top
        width: start.width

        FailsafeImage {
            id: decoRightImage
            anchors.fill: parent
            crop: true
            radius: parent.radius
        }
        Item {
            id: statusContainer
            anchors.fill: parent
        }
    }
}
