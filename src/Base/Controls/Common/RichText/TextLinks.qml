import QtQuick
import Varn.Components

/// Leads the keyboard to the links of the `Text` that is its parent. The model is the `links` of a RichText.
Repeater {
    PushButton {
        id: link
        readonly property Text display: parent as Text
        required property var modelData
        /// Looked for only once the keyboard is there: long pages have many places. Whatever moves the words
        /// changes one of these sizes.
        readonly property rect place: display && keyboardFocus
                                      ? findPlace(display.width, display.contentWidth, display.contentHeight)
                                      : Qt.rect(0, 0, 0, 0)

        /// Up to the end of the line where the link begins.
        function findPlace(): rect {
            const isThere = (x, y) => link.display.linkAt(x, y) === link.modelData.address
            const size = display.font.pixelSize
            const step = size / 2
            for (let y = step; y < display.height; y += step) {
                for (let x = step; x < display.width; x += step) {
                    if (!isThere(x, y))
                        continue
                    let left = x, right = x, top = y
                    while (isThere(left - 1, y))
                        --left
                    while (isThere(right + 1, y))
                        ++right
                    while (isThere(x, top - 1))
                        --top
                    // Without the space between the lines, or the ring would cover the words above and below.
                    return Qt.rect(left, top + size * 0.2, right - left, size)
                }
            }
            return Qt.rect(0, 0, 0, 0)
        }

        accessibleName: modelData.label
        // A tap is for the text.
        containmentMask: QtObject {
            function contains(point: point): bool { return false }
        }
        height: place.height
        skinClass: "TextLinkSkin"
        width: place.width
        x: place.x
        y: place.y
        onClicked: display.linkActivated(modelData.address)
    }
}
