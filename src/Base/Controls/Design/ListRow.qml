import QtQuick
import QtQuick.Layouts
import Varn.Components
import App.ItemRenderers
import App.Labels

/// A row of a list or a form: an icon, a title above a smaller line, a value, controls, and an arrow when it leads
/// somewhere. It draws what a list's row looks like, and stands for itself where nothing is tapped.
Item {
    id: row
    property alias chosen: ground.chosen
    default property alias controls: controls.data
    property alias down: ground.down
    property alias hovered: ground.hovered
    property alias iconFill: icon.fill
    /// Trees move the rows of their lower levels to the end.
    property real iconLeft: Guide.cardPadding
    property alias iconSource: icon.source
    property alias info: info.text
    property alias infoDisplay: info
    property alias labelDisplay: title
    property bool showsArrow: false
    property alias title: title.text
    property alias titleDisplay: title
    property alias value: value.text
    property alias valueDisplay: value

    implicitHeight: Math.max(Guide.phone ? 68 : 48, texts.height + 2 * Guide.space1,
                             controls.implicitHeight + 2 * Guide.space1)
    implicitWidth: Guide.phone ? 640 : 480

    RowBackground { id: ground }
    SWFSymbol {
        id: icon
        anchors.left: parent.left
        anchors.leftMargin: row.iconLeft
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.color.themeFill
        height: Guide.menuIcon
        visible: source !== ""
        width: height
    }
    Column {
        id: texts
        anchors.left: icon.visible ? icon.right : parent.left
        anchors.leftMargin: icon.visible ? Guide.space3 : row.iconLeft
        anchors.right: controls.left
        anchors.rightMargin: controls.width > 0 ? Guide.space3 : 0
        anchors.verticalCenter: parent.verticalCenter

        ShrinkingLabel {
            id: title
            maxDisplayedLines: 2
            width: parent.width
        }
        ShrinkingLabel {
            id: info
            color: Theme.color.tileFontColor
            font.pixelSize: Guide.labelText
            maxDisplayedLines: 2
            visible: text !== ""
            width: parent.width
        }
    }
    RowLayout {
        id: controls
        anchors.right: arrow.visible ? arrow.left : parent.right
        anchors.rightMargin: arrow.visible ? Guide.space2 : Guide.cardPadding
        anchors.verticalCenter: parent.verticalCenter
        spacing: Guide.space3

        Label {
            id: value
            color: Theme.color.tileFontColor
            font.pixelSize: Guide.labelText
            visible: text !== ""
        }
    }
    SWFSymbol {
        id: arrow
        anchors.right: parent.right
        anchors.rightMargin: Guide.space3
        anchors.verticalCenter: parent.verticalCenter
        fill: Theme.color.themeFill
        height: Guide.menuIcon
        source: "symbolArrow"
        visible: row.showsArrow
        width: height
    }
}
