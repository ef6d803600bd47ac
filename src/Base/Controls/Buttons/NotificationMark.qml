import QtQuick
import Varn.Components

/// The dot at an icon's upper corner that says that something new waits.
Rectangle {
    anchors.horizontalCenter: parent.right
    anchors.horizontalCenterOffset: -Guide.line
    anchors.top: parent.top
    anchors.topMargin: -Guide.line
    border.color: Theme.color.buttonBarBackgroundFill
    border.width: Guide.line
    color: Theme.color.feedbackWrongFill
    height: Guide.phone ? 16 : 10
    radius: height / 2
    width: height
}
