import QtQuick
import Varn.Components
import App.BookPages
import App.Design

/// The page from edge to edge; in every language a swipe to the left turns to the next.
Skin {
    id: skin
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
        EmptyNotice {
            title: Texts.get("InfoPage.NotLoaded")
            visible: skin.hostComponent.hasFailed
            // Beside the close button
            width: parent.width - 2 * Guide.target
        }
    }
}
