import Varn.Components
import App.ExamControls

/// Leads to the next question.
CommandSkin {
    border: Theme.color.commandDefaultBorderFill
    fill: Theme.color.commandDefaultFill
    ink: Theme.color.themeHeaderFontColor
}
