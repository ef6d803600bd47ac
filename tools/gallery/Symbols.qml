import QtQuick
import Varn.Components

/// All symbols of the table, by name.
Page {
    Grid {
        anchors.left: parent.left
        columns: Guide.phone ? 6 : 9
        spacing: Guide.space2

        Repeater {
            model: Gallery.symbols

            Column {
                id: entry
                required property string modelData
                spacing: Guide.space1
                width: (Guide.phone ? 960 : 1064) / parent.columns - 2 * Guide.space2

                SWFSymbol {
                    anchors.horizontalCenter: parent.horizontalCenter
                    fill: Theme.color.themeFill
                    height: 48
                    source: entry.modelData
                    width: 64
                }
                Label {
                    anchors.left: parent.left
                    anchors.right: parent.right
                    color: Theme.color.tileFontColor
                    font.pixelSize: Guide.phone ? 13 : 9
                    horizontalAlignment: Text.AlignHCenter
                    text: entry.modelData
                    wrapMode: Text.WrapAnywhere
                }
            }
        }
    }
}
