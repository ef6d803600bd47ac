import QtQuick
import Varn.Components
import App.Bars
import App.Buttons

/// A fuel pump beside a column of ten blocks, of which the lowest are the reserve.
PushSkin {
    id: skin
    property OfflineModeButton hostComponent

    cornerRadius: Guide.controlCorner
    implicitHeight: Guide.target
    implicitWidth: Guide.headerButton

    Row {
        anchors.centerIn: parent
        spacing: Guide.space1

        SWFSymbol {
            id: pump
            anchors.verticalCenter: parent.verticalCenter
            fill: skin.on.down ? Theme.color.themeFill_Down : skin.on.over ? Theme.color.themeFill_Over
                                                                           : Theme.color.themeFill
            height: Guide.icon
            source: "iconFuelGauge"
            width: height
        }
        Column {
            id: statusBar
            readonly property int litBlocks: skin.hostComponent.litBlocks

            anchors.verticalCenter: parent.verticalCenter
            spacing: 1

            Repeater {
                model: statusBar.litBlocks < 0 ? 0 : 10

                Rectangle {
                    required property int index
                    readonly property bool isLit: place < ((parent as Column)?.litBlocks ?? 0)
                    readonly property int place: 9 - index

                    color: isLit ? "#77cc00" : "#848484"
                    gradient: isLit && place < 3 ? reserve : null
                    height: 3
                    width: 10

                    Gradient {
                        id: reserve

                        GradientStop { color: "#fa2525"; position: 0 }
                        GradientStop { color: "#ff3131"; position: 0.498 }
                        GradientStop { color: "#ec1717"; position: 0.502 }
                        GradientStop { color: "#f52020"; position: 1 }
                    }
                }
            }
        }
    }
}
