import Varn.Components
import App.MobileExamControls

/// Shows the question in the student's next language.
CommandIconSkin {
    fill: on.down ? "black" : Theme.color.commandFill
    ink: on.down ? "white" : Theme.color.tileDarkFontColor
}
