import Varn.Components
import App.Keyboards

/// A key on phones.
VirtualKey {
    property VirtualKeyboardButton hostComponent

    fontSize: 36
    leftAligned: hostComponent.leftAligned
}
