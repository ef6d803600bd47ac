import App.Eval

/// With a ring to choose.
ChoiceRow {
    id: skin
    property SCAnswerItemRenderer hostComponent

    RingMark {
        chosen: skin.on.selectedStates
        down: skin.on.downStates
        hovered: skin.on.overStates
    }
}
