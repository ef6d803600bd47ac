import QtQuick
import Varn.Components
import App.Labels

/// The faces and names of the columns, above those of RatingButtons.
Row {
    id: heading

    Repeater {
        model: 6

        Column {
            id: column
            required property int index
            spacing: Guide.space1
            width: Guide.phone ? 154 : 84

            // The picture has all six faces in a row.
            Item {
                anchors.horizontalCenter: parent.horizontalCenter
                clip: true
                height: Guide.icon
                width: height

                SWFSymbol {
                    id: maskSmileys
                    fill: Theme.color.themeFill
                    height: parent.height
                    source: "iconSmileys"
                    width: 6 * height
                    x: -column.index * height
                }
            }
            ShrinkingLabel {
                anchors.horizontalCenter: parent.horizontalCenter
                color: Theme.color.tileFontColor
                font.bold: true
                font.pixelSize: Guide.captionText
                height: Guide.phone ? 52 : 36
                horizontalAlignment: Text.AlignHCenter
                maxDisplayedLines: 2
                text: Texts.get("EvalQuestion.Rating" + (column.index + 1))
                width: parent.width - Guide.space1
            }
        }
    }
}
