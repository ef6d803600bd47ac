import QtQuick
import Varn.Components
import App.PracticalModules

/// The number of a hazard: green once it was found, in a dashed ring when it was missed. A hidden one has none yet.
Rectangle {
    id: disc
    /// An entry of the view's places.
    required property var place

    color: place.isFound ? Theme.color.feedbackCorrectFill : "transparent"
    height: width
    radius: width / 2

    SpotRing {
        anchors.fill: parent
        color: disc.place.isShown ? "#4D8A00" : Theme.color.tileFontColor
        dashed: disc.place.isShown
        lineWidth: Guide.strongLine
        visible: !disc.place.isFound
    }
    Label {
        anchors.centerIn: parent
        color: disc.place.isShown ? Theme.color.tileDarkFontColor : Theme.color.tileFontColor
        font.bold: true
        font.pixelSize: disc.width * 0.55
        text: disc.place.isShown ? disc.place.number : "?"
    }
}
