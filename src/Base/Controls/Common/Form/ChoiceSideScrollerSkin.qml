import QtQuick
import Varn.Components
import App.FormControls

/// Only the texts; the choice is the large one in the middle.
PushSkin {
    id: skin
    property ChoiceSideScroller hostComponent
    property alias choiceScrollerDataGroup: texts
    property alias scroller: scroller

    implicitHeight: 66
    implicitWidth: 550
    opacity: on.disabled ? 0.5 : 1

    Flickable {
        id: scroller
        anchors.fill: parent
        boundsBehavior: Flickable.StopAtBounds
        clip: true
        contentWidth: texts.width + 2 * texts.x // the first and the last text reach the middle

        DataGroup {
            id: texts
            height: scroller.height
            itemRenderer: "ChoiceSideScrollerRenderer"
            layout: ListLayout { horizontal: true }
            x: (scroller.width - 110) / 2
        }
    }
}
