import Varn.Components
import App.MobileExamControls

/// Marks the question. The button of a marked one stands out.
CommandIconSkin {
    border: on.selected ? Theme.color.commandBorderFill_Selected : Theme.color.commandBorderFill
    fill: on.selected ? Theme.color.commandFill_Selected : Theme.color.commandFill
    ink: on.selected ? Theme.fill.questionIndexFill_Down : Theme.color.tileDarkFontColor
    skinStates: "disabled selected down over up"
}
