import App.Practice

/// The question screen of the base edition on phones.
QuestionPhoneScreen {
    answersTop: on.scStates && on.feedbackStates ? 140 - column.y : 0
    explainsMarks: on.scStates
    hasHints: true
}
