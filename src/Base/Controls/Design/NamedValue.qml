import QtQuick
import Varn.Components

/// A value in bold below its name, or behind it.
Grid {
    id: pair
    property alias name: name.text
    property alias nameDisplay: name
    /// Name and value stand side by side.
    property bool oneLine: false
    property alias value: value.text
    property alias valueDisplay: value

    columnSpacing: Guide.space2
    columns: oneLine ? 2 : 1
    verticalItemAlignment: Grid.AlignVCenter

    Label {
        id: name
        color: Theme.color.tileFontColor
        font.pixelSize: Guide.labelText
    }
    Label {
        id: value
        color: Theme.color.tileHeaderFontColor
        font.bold: true
        font.pixelSize: pair.oneLine ? Guide.labelText : Guide.bodyText
    }
}
