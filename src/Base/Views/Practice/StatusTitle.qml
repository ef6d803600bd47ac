import QtQuick
import QtQuick.Layouts
import Varn.Components
import App.Design

/// The title row of the status screen: a title, or a step and how it went.
Item {
    id: row
    property alias breadcrumb: breadcrumb
    property alias iconSource: plate.iconSource
    property alias lblSubtitle: subtitle
    property alias lblTitle: title

    implicitHeight: Guide.phone ? 88 : 72

    IconPlate {
        id: plate
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.verticalCenter: parent.verticalCenter
    }
    RowLayout {
        anchors.left: plate.right
        anchors.leftMargin: Guide.cardPadding
        anchors.verticalCenter: parent.verticalCenter
        spacing: Guide.space2
        width: Math.min(implicitWidth, parent.width - plate.width - 3 * Guide.cardPadding)

        Label {
            id: title
            Layout.fillWidth: true
            color: Theme.color.tileHeaderFontColor
            elide: Text.ElideRight
            font.bold: true
            font.pixelSize: Guide.titleText
        }
        SWFSymbol {
            id: breadcrumb
            Layout.preferredHeight: Guide.markIcon
            Layout.preferredWidth: Guide.markIcon
            fill: Theme.color.tileFontColor
            source: "symbolArrow"
        }
        Label {
            id: subtitle
            Layout.fillWidth: true
            color: Theme.color.tileHeaderFontColor
            elide: Text.ElideRight
            font.pixelSize: Guide.titleText
            maximumLineCount: 2
            wrapMode: Text.Wrap
        }
    }
}
