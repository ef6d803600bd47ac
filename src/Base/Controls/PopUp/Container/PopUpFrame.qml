import QtQuick
import Varn.Components

/// What the skins of the pop-up windows have in common: they fade in and out.
Skin {
    id: frame
    /// False while nobody would see it.
    property bool fades: true

    skinStates: "closed:closedGroup disabled disabledAndClosed:closedGroup normal"
    opacity: on.closedGroup ? 0 : on.disabled ? 0.5 : 1

    Behavior on opacity {
        enabled: frame.fades
        PopUpFade { appears: !frame.on.closedGroup }
    }
}
