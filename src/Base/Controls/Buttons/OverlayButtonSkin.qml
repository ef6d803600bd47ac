import Varn.Components
import App.Buttons

/// Dark, for buttons that lie over a picture.
LabelledIconSkin {
    border.color: Theme.color.overlayButtonBorderFill
    border.width: Guide.line
    fill: on.down ? Theme.color.overlayButtonFill_Down
        : on.over ? Theme.color.overlayButtonFill_Over : Theme.color.overlayButtonFill
    iconMask.fill: labelDisplay.color
    labelDisplay.color: on.down ? Theme.color.tileHeaderFontColor : Theme.color.overlayButtonFontColor
}
