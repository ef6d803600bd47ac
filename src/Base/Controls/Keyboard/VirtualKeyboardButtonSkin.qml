import Varn.Components
import App.Keyboards

/// A key on tablets.
VirtualKey {
    property VirtualKeyboardButton hostComponent

    fontSize: 18
    leftAligned: hostComponent.leftAligned
}
