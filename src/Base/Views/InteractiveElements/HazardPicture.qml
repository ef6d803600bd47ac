import QtQuick
import Varn.Components
import App.PracticalModules
import App.Statistics

/// The picture of a module, in which the student taps the hazards. It is never turned round.
Item {
    id: area
    property alias picture: picture
    required property PracticalModuleView view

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
        onClicked: mouse => {
            if (area.view.isRevealed || area.view.tap(Qt.point(100 * mouse.x / width, 100 * mouse.y / height)))
                return;
            miss.x = mouse.x - miss.width / 2;
            miss.y = mouse.y - miss.height / 2;
            missTime.restart();
        }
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
}
