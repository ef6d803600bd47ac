import QtQuick
import Varn.Components
import App.Scrollers

/// The place of a pop-up's element. It scrolls when the element is higher, unless the element sees to that.
Scroller {
    id: scroller
    property alias contentGroup: group

    sideMargin: Guide.space4

    Item {
        id: group
        height: scroller.interactive ? Math.max(scroller.height, implicitHeight) : scroller.height
    }
}
