import QtQuick
import Varn.Components
import App.PopUps

/// Nothing but the element.
PopUpFrame {
    id: skin
    property alias contentGroup: content
    property StandalonePopUpContainer hostComponent

    implicitHeight: Math.max(Guide.target, content.implicitHeight)
    implicitWidth: Math.max(Guide.target, content.implicitWidth)

    Item {
        id: content
        anchors.fill: parent
    }
}
