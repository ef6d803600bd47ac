import App.Exam

/// The result of a licence class on phones.
ClassResultRow {
    id: skin
    property alias lblPercentage: skin.firstFigure
    property alias lblPoints: skin.lastFigure

    skinStates: "notPassed passed basicKnowledge"
}
