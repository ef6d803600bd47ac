import QtQuick
import Varn.Components
import App.Design
import App.Practice

/// How far the student is fills the screen. Only where there is a subtitle, a title row stands above it.
Skin {
    id: skin
    property alias breadcrumb: header.breadcrumb
    property alias decoRightImage: decoRightImage
    property StatusView hostComponent
    property alias lblSubtitle: header.lblSubtitle
    property alias lblTitle: header.lblTitle
    property alias statusContainer: statusContainer

    implicitHeight: 570
    implicitWidth: 960

    Card {
        anchors.fill: parent
        flat: true
    }
    FailsafeImage {
        id: decoRightImage
        anchors.fill: parent
        crop: true
    }
    StatusTitle {
        id: header
        anchors.left: parent.left
        anchors.right: parent.right
        height: lblSubtitle.visible ? implicitHeight : 0
        iconSource: "iconQuestionHeader"
        opacity: height > 0 ? 1 : 0
    }
    Item {
        id: statusContainer
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: header.bottom
    }
}
