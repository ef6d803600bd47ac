import QtQuick
import Varn.Components
import App.PracticalModules
import App.Statistics

/// The picture of a module, in which the student taps the hazards. It is never turned round.
Item {
    id: area
    property alias picture: picture
    required property PracticalModuleView view

    function tap(x: real, y: real) {
        if (view.isRevealed || view.tap(Qt.point(100 * x / width, 100 * y / height)))
            return;
        miss.x = x - miss.width / 2;
        miss.y = y - miss.height / 2;
        missTime.restart();
    }

    Rectangle {
        anchors.fill: parent
        color: Theme.color.questionBackgroundFill
        radius: Guide.controlCorner
    }
    FailsafeImage {
        id: picture
        anchors.fill: parent
        radius: Guide.controlCorner
    }
    MouseArea {
        anchors.fill: parent
        onClicked: mouse => area.tap(mouse.x, mouse.y)
    }
    Repeater {
        model: area.view.places

        PracticalModuleSpot {
            required property var modelData

            height: width
            isFound: modelData.isFound
            number: modelData.number
            visible: modelData.isShown
            width: 2 * modelData.radius / 100 * (parent?.width ?? 0)
            x: modelData.x / 100 * (parent?.width ?? 0) - width / 2
            y: modelData.y / 100 * (parent?.height ?? 0) - height / 2
        }
    }
    Rectangle { // nothing dangerous here
        id: miss
        color: "white"
        height: width
        radius: width / 2
        visible: missTime.running
        width: cross.width + 2 * Guide.strongLine

        ResultMark {
            id: cross
            anchors.centerIn: parent
            height: width
            result: "wrong"
            width: Guide.phone ? 44 : 28
        }
    }
    Timer {
        id: missTime
        interval: 1000
    }
    // The arrow keys aim, Enter taps.
    Item {
        id: aim
        readonly property real step: area.height / 50

        function move(x: real, y: real) {
            sight.x = Math.max(0, Math.min(area.width, sight.x + x * step))
            sight.y = Math.max(0, Math.min(area.height, sight.y + y * step))
        }

        Accessible.focusable: true
        Accessible.name: Texts.get("Access.Picture")
        Accessible.role: Accessible.Canvas
        activeFocusOnTab: !area.view.isRevealed
        anchors.fill: parent
        Keys.onDownPressed: move(0, 1)
        Keys.onEnterPressed: area.tap(sight.x, sight.y)
        Keys.onLeftPressed: move(-1, 0)
        Keys.onReturnPressed: area.tap(sight.x, sight.y)
        Keys.onRightPressed: move(1, 0)
        Keys.onSpacePressed: area.tap(sight.x, sight.y)
        Keys.onUpPressed: move(0, -1)

        Item {
            id: sight
            visible: aim.activeFocus
            x: area.width / 2
            y: area.height / 2

            Rectangle {
                anchors.centerIn: parent
                border.color: "white"
                border.width: 2 * Guide.focusLine
                color: "transparent"
                height: width
                radius: width / 2
                width: Guide.target

                Rectangle {
                    anchors.fill: parent
                    anchors.margins: Guide.focusLine / 2
                    border.color: Theme.color.defaultTextInputFocusedBorderColor
                    border.width: Guide.focusLine
                    color: "transparent"
                    radius: width / 2
                }
                Rectangle {
                    anchors.centerIn: parent
                    border.color: "white"
                    border.width: 1
                    color: Theme.color.defaultTextInputFocusedBorderColor
                    height: width
                    radius: width / 2
                    width: 8
                }
            }
        }
    }
}
