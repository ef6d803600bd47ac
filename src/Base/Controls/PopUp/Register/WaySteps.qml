import QtQuick
import Varn.Components

/// How far the way is: a disc for each step, ticked once it is done.
Row {
    id: way
    property int count
    property int current

    readonly property int disc: Guide.phone ? 42 : 28

    Repeater {
        model: way.count

        Row {
            id: step
            required property int index
            readonly property bool isDone: index + 1 < way.current
            readonly property bool isReached: index < way.current

            Rectangle {
                anchors.verticalCenter: parent.verticalCenter
                color: step.isReached ? Theme.color.themeFill : Theme.color.buttonBorderFill
                height: Guide.strongLine
                visible: step.index > 0
                width: Guide.phone ? 24 : 20
            }
            Rectangle {
                border.color: step.isReached ? Theme.color.themeFill : Theme.color.toolButtonIconFill
                border.width: Guide.strongLine
                color: step.isReached ? Theme.color.themeFill : "white"
                height: width
                radius: width / 2
                width: way.disc

                Label {
                    anchors.centerIn: parent
                    color: step.isReached ? Theme.color.themeHeaderFontColor : Theme.color.toolButtonIconFill
                    font.bold: true
                    font.pixelSize: Guide.labelText
                    text: step.index + 1
                    visible: !step.isDone
                }
                SWFSymbol {
                    anchors.centerIn: parent
                    fill: Theme.color.themeIconFill
                    height: Guide.markIcon
                    source: "iconCorrect"
                    visible: step.isDone
                    width: height
                }
            }
        }
    }
}
