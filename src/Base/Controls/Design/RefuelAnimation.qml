import QtQuick
import Varn.Components

/// Shows how the allowance of offline questions fills up again: a gauge that rises, and at the end a still sign.
/// Whoever holds it sets the end.
Item {
    id: animation
    /// "refuel" or "refuelled"
    property string currentState: "refuel"
    property real iconScale: 1

    implicitHeight: 2 * Guide.iconPlate * iconScale
    implicitWidth: implicitHeight

    SWFSymbol {
        anchors.fill: parent
        source: "animRefuel"
        visible: animation.currentState === "refuel"

        SWFSymbol {
            id: needle
            anchors.fill: parent
            source: "animRefuelNeedle"

            RotationAnimation on rotation {
                duration: 1500
                easing.type: Easing.InOutCubic
                from: -100
                loops: Animation.Infinite
                running: needle.visible && needle.Window.window !== null
                to: 100
            }
        }
    }
    SWFSymbol {
        anchors.fill: parent
        fill: Theme.color.feedbackCorrectFill
        source: "iconFuelGauge"
        visible: animation.currentState === "refuelled"
    }
}
