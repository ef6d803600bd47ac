import QtQuick

/// Holds the content of a skin whose component is enlarged: the guide's measures count on the screen itself.
Item {
    required property Item host

    height: host.height * host.scale
    scale: 1 / host.scale
    transformOrigin: Item.TopLeft
    width: host.width * host.scale
}
