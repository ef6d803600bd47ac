import QtQuick
import Varn.Components

/// The body of the number fields: large figures in one line.
Rectangle {
    id: field
    required property TextField input
    property alias textDisplay: line

    border.color: input.enabled ? Theme.color.themeFill : Theme.color.buttonBorderFill
    border.width: Guide.strongLine
    color: Theme.color.themeIconFill
    implicitHeight: Guide.phone ? 72 : 56
    implicitWidth: 137
    radius: Guide.controlCorner

    EditableLine {
        id: line
        anchors.fill: parent
        anchors.leftMargin: Guide.space4
        anchors.rightMargin: Guide.space2
        font.bold: true
        font.pixelSize: field.width < 100 || length > (Guide.phone ? 4 : 6) ? Guide.titleText : Guide.figureText
        input: field.input
    }
}
