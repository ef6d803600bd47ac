import QtQuick
import Varn.Components

/// One page of the gallery: a column of samples.
Rectangle {
    id: page
    default property alias samples: column.data
    /// The app is on this screen meanwhile. On "Question" a practice with the demo questions runs.
    property string screen

    color: Theme.color.tileHeaderBackgroundFill
    implicitHeight: column.height + 2 * Guide.margin

    Column {
        id: column
        anchors.left: parent.left
        anchors.margins: Guide.margin
        anchors.right: parent.right
        anchors.top: parent.top
        spacing: Guide.space5
    }
}
