import QtQuick
import Varn.Components
import App.Buttons
import App.Exam

/// A drawer at the lower edge of the screen: closed, it shows the classes. It opens upwards with the numbers of the
/// current one.
Skin {
    id: skin
    property alias background: ground
    property alias buttonContainer: numbers
    property alias buttonContainerLayout: numbers
    property alias clip: drawer
    property alias divider: rule
    property alias examClassBar: classes
    property alias fctExamClassBarButton: classFactory
    property alias fctStateButton: numberFactory
    property IndexBar hostComponent

    // Of the numbers and the handle below them
    readonly property int openHeight: 228
    property real opening: on.expanded ? 1 : 0

    skinStates: "collapsed expanded"
    cornerRadius: Guide.controlCorner
    implicitHeight: classes.height + 2 * Guide.space3 + 22
    implicitWidth: 412

    /// All classes are in sight, however many there are.
    component ClassRow: Row {
        readonly property real squeeze: {
            let wanted = 0
            for (let i = 0; i < children.length; ++i)
                wanted += children[i].implicitWidth
            return Math.min(1, (width - (children.length - 1) * spacing) / wanted)
        }
    }

    Behavior on opening { NumberAnimation { duration: 240; easing.type: Easing.OutCubic } }

    Component {
        id: classFactory
        ClassButton {
            id: button
            width: implicitWidth * ((button.parent as ClassRow)?.squeeze ?? 1)
        }
    }
    Component {
        id: numberFactory
        StateButton {
            id: cell
            height: 92
            width: Math.min(80, 917 / ((cell.parent as Grid)?.columns ?? 10) - 5)
        }
    }
    // Over everything beside it while it is open.
    Binding {
        property: "z"
        target: skin.hostComponent
        value: 1
        when: skin.on.expanded
    }
    OutsideArea {
        height: 4000
        visible: skin.on.expanded
        width: 4000
        x: -width / 2
        y: -height / 2

        onPressed: skin.hostComponent.expanded = false
    }
    Item {
        id: panel
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        height: skin.height + skin.opening * (skin.openHeight - 22)
        width: skin.on.expanded ? Math.max(skin.width, numbers.width + 2 * Guide.space3) : skin.width

        Rectangle {
            id: ground
            color: Theme.color.toolButtonBackgroundFill
            height: parent.height + radius
            radius: skin.cornerRadius
            width: parent.width
        }
        // Whatever is no button opens and closes the drawer.
        MouseArea {
            anchors.fill: parent

            onClicked: skin.hostComponent.expanded = !skin.hostComponent.expanded
        }
        Item {
            id: drawer
            anchors.bottom: parent.bottom
            anchors.bottomMargin: 22
            anchors.left: parent.left
            anchors.right: parent.right
            anchors.top: parent.top
            clip: true

            ClassRow {
                id: classes
                anchors.left: parent.left
                anchors.margins: Guide.space3
                anchors.right: parent.right
                anchors.top: parent.top
                height: Guide.target
                spacing: Guide.space2
            }
            Rectangle {
                id: rule
                anchors.top: classes.bottom
                anchors.topMargin: Guide.space3 - height
                antialiasing: true
                color: Theme.color.buttonBorderFill
                height: Guide.line
                width: parent.width
            }
            Grid {
                id: numbers
                anchors.left: parent.left
                anchors.leftMargin: Guide.space3
                anchors.top: rule.bottom
                anchors.topMargin: Guide.space2
                enabled: skin.on.expanded
                spacing: 5
            }
        }
        IconButton {
            accessibleName: Texts.get("Access.AllQuestions")
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            height: 22
            iconSource: skin.on.expanded ? "iconExpand" : "iconCollapse"
            skinClass: "ScrollArrowSkin"
            width: skin.width

            onClicked: skin.hostComponent.expanded = !skin.hostComponent.expanded
        }
    }
}
