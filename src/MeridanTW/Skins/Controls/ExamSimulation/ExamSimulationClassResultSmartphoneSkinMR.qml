import App.Exam

/// The result of a licence class on phones.
ClassResultRow {
    skinStates: "notPassed passed basicKnowledge"
}
