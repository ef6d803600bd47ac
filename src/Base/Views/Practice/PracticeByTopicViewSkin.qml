import QtQuick
import Varn.Components
import App.Practice
import App.PracticeStatus

/// The tree of topics beside a picture.
Skin {
    property alias btnInfo: screen.btnInfo
    property alias decoImage: screen.decoImage
    property PracticeByTopicView hostComponent
    property alias lblSubtitle: screen.lblSubtitle
    property alias lblTitle: screen.lblTitle

    implicitHeight: 446
    implicitWidth: 1024

    TopicScreen {
        id: screen
        anchors.fill: parent
        iconSource: "iconPracticeByTopic"

        TopicFilter { anchors.fill: parent }
    }
}
