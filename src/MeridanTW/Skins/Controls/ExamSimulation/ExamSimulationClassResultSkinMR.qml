import App.Exam

/// The result of a licence class on tablets.
ClassResultRow {
    id: skin
    property alias lblPercentage: skin.firstFigure
    property alias lblPoints: skin.lastFigure

    skinStates: "basicKnowledge passed notPassed"
}
