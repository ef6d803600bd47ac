import QtQuick
import Varn.Components
import App.School

Skin {
    id: skin
    property DocumentImagePopupElement hostComponent
    property alias imgDocument: picture

    implicitHeight: 600
    implicitWidth: 1064

    Item {
        anchors.fill: parent
        clip: true

        MultitouchImage { id: picture }
    }
}
