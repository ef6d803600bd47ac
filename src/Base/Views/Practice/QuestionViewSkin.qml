import App.Practice

/// The question screen of the base edition on tablets and desktops.
QuestionTabletScreen {
    answersTop: (on.scStates ? 118 : 155) - column.y
    hasHints: true
}
