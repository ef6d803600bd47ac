import App.Statistics

/// The rest is not answered yet. Editions add what they show besides.
TheoryFigures {
    id: skin
    property alias lblNotAnsweredCount: skin.restCount
}
