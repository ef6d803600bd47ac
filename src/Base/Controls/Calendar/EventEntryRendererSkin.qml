import QtQuick
import Varn.Components
import App.Calendar
import App.ItemRenderers
import App.Labels

/// A bar in the colour of the status, the times, and the place above the status. Always in the sizes of phones.
Skin {
    id: skin
    property EventEntryRenderer hostComponent
    property alias labelDisplay: locationLbl

    skinStates: "normal hovered down selected"
    implicitHeight: Math.max(82, texts.height + 2 * Guide.space2)
    implicitWidth: 340

    RowBackground {
        down: skin.on.down
        hovered: skin.on.hovered
    }
    Rectangle {
        id: breadcrumb
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.top: parent.top
        color: skin.hostComponent.statusColor
        width: 8
    }
    Column {
        id: times
        anchors.left: breadcrumb.right
        anchors.leftMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        width: 64

        Label {
            id: fromLbl
            color: Theme.color.tileHeaderFontColor
            font.bold: true
            font.pixelSize: 24
            text: skin.hostComponent.from
        }
        Label {
            id: toLbl
            color: Theme.color.tileFontColor
            font.pixelSize: 22
            text: skin.hostComponent.to
        }
    }
    Column {
        id: texts
        anchors.left: times.right
        anchors.leftMargin: Guide.space4
        anchors.right: arrow.left
        anchors.verticalCenter: parent.verticalCenter

        Label {
            id: locationLbl
            color: Theme.color.tileHeaderFontColor
            elide: Text.ElideRight
            font.pixelSize: 24
            // An exam ends with its class.
            maximumLineCount: 2
            width: parent.width
            wrapMode: Text.Wrap
        }
        Label {
            id: statuslbl
            color: Theme.color.tileFontColor
            elide: Text.ElideRight
            font.pixelSize: 22
            text: skin.hostComponent.status
            width: parent.width
        }
    }
    SWFSymbol {
        id: arrow
        anchors.right: parent.right
        anchors.rightMargin: Guide.space2
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.color.themeFill
        height: 32
        source: "symbolArrow"
        visible: skin.hostComponent.interactive
        width: 32
    }
}
