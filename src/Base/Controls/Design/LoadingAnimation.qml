import QtQuick
import Varn.Components

/// Turns for as long as it is to be seen.
Item {
    id: animation
    property var fill: "white"
    property real iconScale: 1
    property string iconSource: "animIndicator"

    implicitHeight: Guide.iconPlate * iconScale
    implicitWidth: implicitHeight

    SWFSymbol {
        anchors.fill: parent
        fill: animation.fill
        source: animation.iconSource

        RotationAnimation on rotation {
            duration: 1000
            from: 0
            loops: Animation.Infinite
            running: animation.visible && animation.Window.window !== null
            to: 360
        }
    }
}
