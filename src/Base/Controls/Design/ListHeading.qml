import QtQuick
import Varn.Components

/// A bold line on a grey ground that parts the rows of a list.
Rectangle {
    property alias title: title.text

    color: Theme.color.questionBackgroundFill
    implicitHeight: Guide.phone ? 36 : 28
    implicitWidth: title.implicitWidth + 2 * Guide.space3

    Label {
        id: title
        anchors.left: parent.left
        anchors.leftMargin: Guide.space3
        anchors.right: parent.right
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.tileHeaderFontColor
        elide: Text.ElideRight
        font.bold: true
        font.pixelSize: Guide.captionText
    }
}
