import Varn.Components
import App.Buttons

/// Icon and label without a ground; the icon answers the pointer.
LabelledIconSkin {
    fill: "transparent"
    iconMask.fill: on.down ? Theme.color.themeFill_Down : on.over ? Theme.color.themeFill_Over : Theme.color.themeFill
    labelDisplay.color: Theme.color.tileDarkFontColor
}
