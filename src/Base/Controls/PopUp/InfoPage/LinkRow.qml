import QtQuick
import Varn.Components
import App.Labels

/// A row with an icon and a text that leads somewhere.
Item {
    id: row
    property alias iconMask: icon
    property alias labelDisplay: label
    required property Skin button

    anchors.fill: parent
    implicitHeight: Guide.phone ? 60 : 44
    implicitWidth: icon.width + label.implicitWidth + 3 * Guide.space4

    Rectangle {
        anchors.fill: parent
        color: row.button.on.down ? Theme.color.buttonFill_Down
             : row.button.on.over ? Theme.color.buttonFill_Over : Theme.color.questionBackgroundFill
        radius: Guide.controlCorner
    }
    SWFSymbol {
        id: icon
        anchors.left: parent.left
        anchors.leftMargin: Guide.space4
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.color.themeFill
        height: Guide.markIcon
        width: height
    }
    ShrinkingLabel {
        id: label
        anchors.left: icon.right
        anchors.leftMargin: Guide.space4
        anchors.right: parent.right
        anchors.rightMargin: Guide.space4
        anchors.verticalCenter: parent.verticalCenter
        color: row.button.on.up ? Theme.color.tileFontColor : Theme.color.tileDarkFontColor
        font.bold: true
        font.pixelSize: Guide.captionText
        maxDisplayedLines: 1
    }
}
