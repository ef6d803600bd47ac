import QtQuick
import Varn.Components

/// Stands around the control that the keyboard works on. The control makes it when it is needed.
Rectangle {
    id: ring
    readonly property SkinnedComponent host: parent as SkinnedComponent
    /// A row reaches from edge to edge of its list, and the next row begins where it ends.
    readonly property bool inside: host instanceof ItemRenderer && host.skin?.cornerRadius === 0

    anchors.fill: parent
    anchors.margins: inside ? 0 : -Guide.focusGap - Guide.focusLine
    border.color: Theme.color.defaultTextInputFocusedBorderColor
    border.width: Guide.focusLine
    color: "transparent"
    radius: host?.skin ? host.skin.cornerRadius - anchors.margins : 0
    visible: host?.keyboardFocus ?? false
}
