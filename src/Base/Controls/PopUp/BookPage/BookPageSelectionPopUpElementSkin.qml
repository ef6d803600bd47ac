import QtQuick
import Varn.Components
import App.BookPages

/// The pages below one another.
Skin {
    property alias bookPageGroup: pages
    property BookPageSelectionPopUpElement hostComponent

    implicitHeight: Math.max(Guide.target, pages.implicitHeight)
    implicitWidth: Guide.phone ? 480 : 340

    DataGroup {
        id: pages
        anchors.left: parent.left
        anchors.right: parent.right
        itemRenderer: "BookPagePreviewItemRenderer"
    }
}
