import Varn.Components
import App.Buttons

/// A tool in the column beside the picture.
SmartQuestionHelpToolButton {
    height: 80
    width: 96
}
