import Varn.Components
import App.Design
import App.PracticeStatus
import App.Scrollers

/// The tree alone.
Skin {
    property FlashCardFilter hostComponent
    property alias scroller: scroller
    property alias topicGroup: topics

    implicitHeight: Guide.phone ? 480 : 360
    implicitWidth: Guide.phone ? 960 : 794

    Scroller {
        id: scroller
        anchors.fill: parent

        FixedDataGroup { id: topics }
    }
    EmptyNotice {
        anchors.left: parent.left
        anchors.right: parent.right
        title: Texts.get("PerceptionQuestion.None")
        visible: topics.dataProvider.length === 0
    }
}
