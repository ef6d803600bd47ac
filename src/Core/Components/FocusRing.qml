import QtQuick
import Varn.Components

/// Stands around the control that the keyboard works on. The control makes it when it is needed.
Rectangle {
    id: ring
    readonly property SkinnedComponent host: parent as SkinnedComponent
    /// A row reaches from edge to edge of its list, and the next row begins where it ends.
    readonly property bool inside: host instanceof ItemRenderer && host.skin?.cornerRadius === 0

    readonly property real reach: inside ? 0 : Guide.focusGap + Guide.focusLine
    /// How far the ring may reach out at the left, the top, the right and the bottom.
    property var room: [0, 0, 0, 0]

    /// What clips, the window above all, would cut the ring off.
    function findRoom() {
        let found = [reach, reach, reach, reach]
        for (let item = host?.parent; item; item = item.parent) {
            if (!item.clip && item.parent)
                continue
            const area = item.mapToItem(host, 0, 0, item.width, item.height)
            const rest = [-area.x, -area.y, area.x + area.width - host.width, area.y + area.height - host.height]
            // A button may be higher than its bar at the window's edge.
            const least = item.parent ? 0 : -Guide.space2
            // What still slides into the window has all its room once it is there.
            if (item.parent || Math.min(...rest) >= least)
                found = found.map((most, side) => Math.max(least, Math.min(most, rest[side])))
        }
        room = found
    }

    anchors.bottomMargin: -room[3]
    anchors.fill: parent
    anchors.leftMargin: -room[0]
    anchors.rightMargin: -room[2]
    anchors.topMargin: -room[1]
    border.color: Theme.color.defaultTextInputFocusedBorderColor
    border.width: Guide.focusLine
    color: "transparent"
    LayoutMirroring.enabled: false
    radius: host?.skin ? Math.max(0, host.skin.cornerRadius + Math.min(...room)) : 0
    visible: host?.keyboardFocus ?? false

    // On films and other dark grounds the ring is seen by the light line inside it.
    Rectangle {
        anchors.fill: parent
        anchors.margins: 1
        border.color: "white"
        border.width: ring.reach - 1 // reaches below the ring, so that nothing shows between them
        color: "transparent"
        radius: Math.max(0, ring.radius - 1)
        visible: !ring.inside && Math.min(...ring.room) === ring.reach
        z: -1
    }
    Rectangle {
        anchors.fill: parent
        anchors.margins: ring.border.width
        border.color: "white"
        border.width: 1
        color: "transparent"
        visible: ring.inside
    }

    // A list may scroll to its row first.
    onVisibleChanged: if (visible) Qt.callLater(findRoom)
    onHostChanged: findRoom()
}
