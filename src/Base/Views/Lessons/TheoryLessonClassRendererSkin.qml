import QtQuick
import Varn.Components
import App.Design
import App.Lessons

/// The class as a heading above its topics.
Skin {
    id: skin
    property TheoryLessonClassRenderer hostComponent
    property alias topicGroup: topics

    implicitHeight: topics.y + topics.height
    implicitWidth: 480

    ListHeading {
        id: heading
        anchors.left: parent.left
        anchors.right: parent.right
        title: skin.hostComponent.label
    }
    DataGroup {
        id: topics
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: heading.bottom
    }
}
