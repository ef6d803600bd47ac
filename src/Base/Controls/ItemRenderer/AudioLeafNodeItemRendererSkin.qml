import QtQuick
import Varn.Components
import App.Design
import App.ItemRenderers

/// The recording's name and length. The one that plays looks chosen.
Skin {
    id: skin
    property AudioLeafNodeItemRenderer hostComponent
    property alias labelDisplay: row.labelDisplay
    property alias labelDuration: duration

    skinStates: "normal hovered down"
    implicitHeight: row.implicitHeight
    implicitWidth: row.implicitWidth

    ListRow {
        id: row
        anchors.fill: parent
        chosen: skin.hostComponent.isPlaying
        down: skin.on.down
        hovered: skin.on.hovered
        iconLeft: skin.hostComponent.iconLeft
        iconSource: skin.hostComponent.isPlaying ? "iconAudio" : "iconPlayVideo"
        labelDisplay.font.bold: skin.hostComponent.isPlaying

        Row {
            spacing: Guide.space1
            visible: duration.text !== ""

            SWFSymbol {
                anchors.verticalCenter: parent.verticalCenter
                fill: Theme.color.tileFontColor
                height: Guide.markIcon
                source: "symbolClock"
                width: height
            }
            Label {
                id: duration
                anchors.verticalCenter: parent.verticalCenter
                color: Theme.color.tileFontColor
                font.pixelSize: Guide.labelText
            }
        }
    }
}
