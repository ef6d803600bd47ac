import Varn.Components
import App.Buttons

/// Selected while something plays.
CommandDefaultButton {
    accessibleName: Texts.get(selected ? "Access.Pause" : "Access.Play")
    iconSource: selected ? "iconPlayerPause" : "iconPlayerPlay"
}
