import QtQuick

/// Where the learning progress lies over the screen. It slides in from above.
Item {
    id: place
    required property bool open
    /// In heights of the screen.
    property real position: open ? 0 : -1

    enabled: open
    visible: open || position > -1
    transform: Translate { y: place.position * place.height }

    Behavior on position { NumberAnimation { duration: 240; easing.type: Easing.OutCubic } }
}
