import QtQuick
import Varn.Components
import App.Labels

/// A field with its name before it, or above it where the room is narrow.
Item {
    id: row
    property bool above: false
    default property alias field: field.data
    property alias name: name.text

    implicitHeight: above ? name.height + field.height : field.height
    implicitWidth: above ? field.implicitWidth : name.width + field.implicitWidth

    ShrinkingLabel {
        id: name
        anchors.left: parent.left
        color: Theme.color.tileFontColor
        font.pixelSize: Guide.labelText
        height: row.above ? Math.max(28, implicitHeight) : Math.min(field.height, Guide.buttonHeight)
        maxDisplayedLines: row.above ? 1 : 2
        rightPadding: Guide.space2
        width: row.above ? row.width : Guide.phone ? 150 : 104
    }
    Item {
        id: field
        readonly property Item content: children[0] ?? null

        anchors.left: row.above ? row.left : name.right
        anchors.right: row.right
        anchors.top: row.above ? name.bottom : row.top
        height: content?.height ?? 0
        implicitWidth: content?.implicitWidth ?? 0

        Binding {
            property: "width"
            target: field.content
            value: field.width
        }
    }
}
