import QtQuick
import Varn.Components
import App.Design

/// The title of a block, behind its picture where there is room for one.
Item {
    property alias iconSource: icon.source
    /// The info button stands at the end.
    property alias title: row.title

    height: Guide.target

    SWFSymbol {
        id: icon
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.verticalCenter: parent.verticalCenter
        height: Guide.menuIcon
        visible: source !== ""
        width: height
    }
    SectionTitle {
        id: row
        anchors.left: icon.visible ? icon.right : parent.left
        anchors.leftMargin: icon.visible ? Guide.space2 : Guide.cardPadding
        anchors.right: parent.right
        anchors.rightMargin: Guide.target + Guide.space3
    }
}
