import QtQuick
import App.Buttons

/// The same, with an icon that also answers the pointer with its size.
ApplicationMenuButtonSkin {
    id: skin
    iconMask.scale: skin.on.down ? 0.9 : skin.on.over ? 1.1 : 1
}
