import QtQuick
import Varn.Components
import App.Calendar

/// Always in the sizes of phones, like its appointments.
Skin {
    id: skin
    property alias eventGroup: events
    property EventDayRenderer hostComponent
    property alias labelDisplay: heading

    implicitHeight: ground.height + events.height
    implicitWidth: 340

    Rectangle {
        id: ground
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        color: Theme.color.questionBackgroundFill
        height: 40

        Label {
            id: heading
            anchors.left: parent.left
            anchors.leftMargin: Guide.space3
            anchors.right: parent.right
            anchors.rightMargin: Guide.space3
            anchors.verticalCenter: parent.verticalCenter
            color: Theme.color.tileFontColor
            elide: Text.ElideRight
            font.bold: true
            font.pixelSize: 22
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: 18
        }
    }
    DataGroup {
        id: events
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: ground.bottom
        itemRenderer: "EventEntryRenderer"
    }
}
