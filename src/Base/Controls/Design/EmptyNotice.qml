import QtQuick
import Varn.Components

/// Stands in the place of a list that has nothing to show: what is missing, and what the student can do.
Column {
    property alias info: info.text
    property alias title: title.text

    padding: Guide.cardPadding
    spacing: Guide.space1

    Label {
        id: title
        color: Theme.color.tileHeaderFontColor
        font.bold: true
        font.pixelSize: Guide.headingText
        width: parent.width - 2 * parent.padding
        wrapMode: Text.Wrap
    }
    Label {
        id: info
        color: Theme.color.tileFontColor
        visible: text !== ""
        width: title.width
        wrapMode: Text.Wrap
    }
}
