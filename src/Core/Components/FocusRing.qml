import QtQuick
import Varn.Components

/// Stands around the control that the keyboard works on. The control makes it when it is needed.
Rectangle {
    id: ring
    readonly property SkinnedComponent host: parent as SkinnedComponent

    anchors.fill: parent
    anchors.margins: -Guide.focusGap - Guide.focusLine
    border.color: Theme.color.defaultTextInputFocusedBorderColor
    border.width: Guide.focusLine
    color: "transparent"
    radius: host?.skin ? host.skin.cornerRadius - anchors.margins : 0
    visible: host?.keyboardFocus ?? false
}
