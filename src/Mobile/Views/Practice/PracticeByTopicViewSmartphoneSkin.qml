import QtQuick
import Varn.Components
import App.Practice
import App.PracticeStatus

/// The tree of topics on phones.
Skin {
    property alias btnInfo: screen.btnInfo
    property PracticeByTopicView hostComponent
    property alias lblTitle: screen.lblTitle

    implicitHeight: 570
    implicitWidth: 960

    TopicScreen {
        id: screen
        anchors.fill: parent
        iconSource: "iconPracticeByTopic"

        TopicFilter { anchors.fill: parent }
    }
}
