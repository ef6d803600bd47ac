import QtQuick
import Varn.Components
import App.Lessons
import App.Scrollers

/// The topics of all classes, to be ticked.
Skin {
    id: skin
    property alias btnClose: frame.backButton
    property alias btnSent: frame.acceptButton
    property NewTheoryHourBox hostComponent
    property alias topicClassGroup: classes

    implicitHeight: 640
    implicitWidth: 960

    LessonBoxFrame {
        id: frame
        host: skin.hostComponent
        iconSource: "iconTheoryCourse"
        title: skin.hostComponent.title

        Scroller {
            anchors.bottomMargin: Guide.buttonHeight + 2 * Guide.cardPadding
            anchors.fill: parent

            DataGroup { id: classes }
        }
    }
}
