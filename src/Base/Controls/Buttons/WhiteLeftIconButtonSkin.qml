import Varn.Components
import App.Buttons

/// A white button with the icon before the label, which answers presses only.
LabelledIconSkin {
    border.color: Theme.color.toolButtonIconFill
    border.width: Guide.strongLine
    fill: on.down ? Theme.color.themeFill : Theme.color.tileHeaderBackgroundFill
    iconMask.fill: on.down ? Theme.color.themeIconFill : Theme.color.themeFill
    labelDisplay.color: on.down ? Theme.color.themeHeaderFontColor : Theme.color.tileDarkFontColor
}
