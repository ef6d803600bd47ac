import QtQuick
import Varn.Components
import App.Buttons
import App.FormControls

/// Three texts are in sight, the choice between two lines. Always in the sizes of phones.
PushSkin {
    id: skin
    property ChoiceScroller hostComponent
    property alias btnDown: btnDown
    property alias btnUp: btnUp
    property alias choiceScrollerDataGroup: texts
    property alias scroller: scroller

    /// Several drums stand beside one another.
    readonly property string nameBefore: hostComponent.accessibleName ? hostComponent.accessibleName + ", " : ""
    readonly property real rowHeight: scroller.height / 3

    cornerRadius: 14
    implicitHeight: 3 * 66 + 2 * 60
    implicitWidth: 132
    opacity: on.disabled ? 0.5 : 1

    // Where a border is missing, the drum and the one beside it look like one.
    Item {
        anchors.fill: parent
        clip: !skin.hostComponent.showBorderLeft || !skin.hostComponent.showBorderRight

        FillRectangle {
            anchors.fill: parent
            anchors.leftMargin: skin.hostComponent.showBorderLeft ? 0 : -borderWidth
            anchors.rightMargin: skin.hostComponent.showBorderRight ? 0 : -borderWidth
            borderFill: skin.hostComponent.borderColor
            borderWidth: skin.hostComponent.borderThickness
            fill: Theme.color.questionBackgroundFill
            radius: skin.cornerRadius
            squareEnd: !skin.hostComponent.showBorderRight
            squareStart: !skin.hostComponent.showBorderLeft
        }
    }
    Rectangle {
        id: middle
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.verticalCenter: scroller.verticalCenter
        color: skin.hostComponent.backgroundColor
        height: skin.rowHeight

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
    IconButton {
        id: btnUp
        accessibleName: skin.nameBefore + Texts.get("Access.Up")
        activeFocusOnTab: false // the arrow keys do the same
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        height: 60
        iconScale: 40 / Guide.icon
        iconSource: "iconCollapse"
        showBackground: false
    }
    IconButton {
        id: btnDown
        accessibleName: skin.nameBefore + Texts.get("Access.Down")
        activeFocusOnTab: false
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        height: 60
        iconScale: 40 / Guide.icon
        iconSource: "iconExpand"
        showBackground: false
    }
    Flickable {
        id: scroller
        anchors.bottom: btnDown.top
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: btnUp.bottom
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
}
