import App.Exam

/// The result of a licence class on tablets.
ClassResultRow {
    skinStates: "basicKnowledge passed notPassed"
}
