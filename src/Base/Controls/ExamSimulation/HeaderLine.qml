import QtQuick
import Varn.Components

/// Parts the header of an exam.
Rectangle {
    anchors.verticalCenter: parent.verticalCenter
    antialiasing: true
    color: Theme.color.buttonBorderFill
    height: parent.height * 0.6
    width: Guide.line
}
