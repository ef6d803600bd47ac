import QtQuick
import Varn.Components
import App.BookPages

/// The page from edge to edge; in every language a swipe to the left turns to the next.
Skin {
    property BookPageImagePopUpElement hostComponent
    property alias imgBookPage: page

    implicitHeight: 600
    implicitWidth: 1064
    LayoutMirroring.childrenInherit: true
    LayoutMirroring.enabled: false

    Rectangle {
        anchors.fill: parent
        clip: true
        color: Theme.color.questionBackgroundFill

        MultitouchImage { id: page }
    }
}
