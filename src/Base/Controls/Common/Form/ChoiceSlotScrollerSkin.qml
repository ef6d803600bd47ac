import QtQuick
import Varn.Components
import App.Buttons
import App.FormControls

/// As a drum of texts, with the buttons for hours above and below the first column and those for single start
/// times above and below the second one.
PushSkin {
    id: skin
    property ChoiceSlotScroller hostComponent
    property alias btnDown: downMinutes
    property alias btnDownHours: downHours
    property alias btnUp: upMinutes
    property alias btnUpHours: upHours
    property alias choiceScrollerDataGroup: texts
    property alias scroller: scroller

    readonly property real rowHeight: scroller.height / 3

    cornerRadius: 14
    implicitHeight: 3 * 66 + 2 * 60
    implicitWidth: 2 * 132
    opacity: on.disabled ? 0.5 : 1
    LayoutMirroring.enabled: false // hours stand first in every language
    LayoutMirroring.childrenInherit: true

    component StepButton: IconButton {
        activeFocusOnTab: false // the arrow keys do the same
        height: 60
        iconScale: 40 / Guide.icon
        showBackground: false
        width: parent ? parent.width / 2 : 0
    }

    Rectangle {
        anchors.fill: parent
        border.color: skin.hostComponent.borderColor
        border.width: skin.hostComponent.borderThickness
        color: Theme.color.questionBackgroundFill
        radius: skin.cornerRadius
    }
    Rectangle {
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.verticalCenter: scroller.verticalCenter
        color: skin.hostComponent.backgroundColor
        height: skin.rowHeight
        visible: skin.hostComponent.showDataProvider

        Rectangle {
            anchors.left: parent.left
            anchors.right: parent.right
            anchors.top: parent.top
            color: Theme.color.themeFill
            height: 3
        }
        Rectangle {
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.right: parent.right
            color: Theme.color.themeFill
            height: 3
        }
    }
    StepButton {
        id: upHours
        accessibleName: Texts.get("Access.Hours") + ", " + Texts.get("Access.Up")
        anchors.left: parent.left
        anchors.top: parent.top
        iconSource: "iconCollapse"
    }
    StepButton {
        id: upMinutes
        accessibleName: Texts.get("Access.Minutes") + ", " + Texts.get("Access.Up")
        anchors.right: parent.right
        anchors.top: parent.top
        iconSource: "iconCollapse"
    }
    StepButton {
        id: downHours
        accessibleName: Texts.get("Access.Hours") + ", " + Texts.get("Access.Down")
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        iconSource: "iconExpand"
    }
    StepButton {
        id: downMinutes
        accessibleName: Texts.get("Access.Minutes") + ", " + Texts.get("Access.Down")
        anchors.bottom: parent.bottom
        anchors.right: parent.right
        iconSource: "iconExpand"
    }
    Flickable {
        id: scroller
        anchors.bottom: downHours.top
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: upHours.bottom
        boundsBehavior: Flickable.StopAtBounds
        clip: true
        contentHeight: texts.height + height - skin.rowHeight // the first and the last text reach the middle

        DataGroup {
            id: texts
            itemRenderer: "ChoiceScrollerRenderer"
            width: scroller.width
            y: skin.rowHeight
        }
    }
    Label {
        anchors.centerIn: parent
        font.bold: true
        font.pixelSize: 38
        text: skin.hostComponent.showDataProvider ? ":" : "–"
    }
}
