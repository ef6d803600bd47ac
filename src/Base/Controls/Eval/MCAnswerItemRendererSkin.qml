import App.Eval
import App.FormControls

/// With a box to tick.
ChoiceRow {
    id: skin
    property MCAnswerItemRenderer hostComponent

    CheckMark { button: skin }
}
