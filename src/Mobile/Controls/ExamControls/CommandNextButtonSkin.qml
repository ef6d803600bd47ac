import Varn.Components
import App.MobileExamControls

/// Leads to the next question.
CommandIconSkin {
    border: Theme.color.commandDefaultBorderFill
    fill: Theme.color.commandDefaultFill
    implicitWidth: 160
    ink: Theme.color.themeIconFill
}
