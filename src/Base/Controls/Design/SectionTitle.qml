import QtQuick
import QtQuick.Layouts
import Varn.Components

/// The bold title of a block inside a screen, with a smaller text and controls at the end.
RowLayout {
    id: row
    property alias info: info.text
    property alias title: title.text

    height: Guide.target
    spacing: Guide.space3

    Label {
        id: title
        Layout.fillWidth: true
        color: Theme.color.tileHeaderFontColor
        elide: Text.ElideRight
        font.bold: true
        font.pixelSize: Guide.headingText
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: Guide.bodyText
    }
    Label {
        id: info
        color: Theme.color.tileFontColor
        font.pixelSize: Guide.labelText
        visible: text !== ""
    }
}
