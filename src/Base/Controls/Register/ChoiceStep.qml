import QtQuick
import Varn.Components
import App.Design

/// A question above what there is to choose, which gets all the room down to the wizard's button.
Item {
    id: step
    property alias title: title.text
    default property alias choices: choices.data
    property alias controls: controls.data

    readonly property real margin: Guide.phone ? Guide.margin : Guide.space6

    anchors.fill: parent

    Label {
        id: title
        anchors.left: parent.left
        anchors.leftMargin: step.margin
        anchors.right: controls.left
        anchors.top: parent.top
        anchors.topMargin: Guide.phone ? Guide.space2 : Guide.space1
        color: Theme.color.tileHeaderFontColor
        elide: Text.ElideRight
        font.bold: true
        font.pixelSize: Guide.headingText
        fontSizeMode: Text.HorizontalFit
        height: Guide.phone ? 60 : 48
        minimumPixelSize: Guide.labelText
    }
    Row {
        id: controls
        anchors.right: parent.right
        anchors.rightMargin: step.margin
        anchors.verticalCenter: title.verticalCenter
    }
    Item {
        id: choices
        anchors.bottom: parent.bottom
        anchors.bottomMargin: step.margin + Guide.commandHeight + (Guide.phone ? Guide.space5 : Guide.space4)
        anchors.left: parent.left
        anchors.leftMargin: step.margin
        anchors.right: parent.right
        anchors.rightMargin: step.margin
        anchors.top: title.bottom
    }
}
