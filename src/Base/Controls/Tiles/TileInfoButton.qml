import Varn.Components
import App.Buttons

/// Tells more about what the tile leads to. It takes no room where there is nothing more to tell.
InfoButton {
    height: Guide.target
    width: shown ? Guide.target : 0
}
