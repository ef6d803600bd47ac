import App.Exam
import App.Statistics

/// The result of a licence class with its shares as a bar, on tablets.
ClassResultRow {
    id: skin
    property alias lblClass: skin.firstFigure
    property alias lblErrorPoints: skin.lastFigure
    property alias percentageDisplay: bar

    skinStates: "basicKnowledge passed notPassed"
    underline: PercentageBar {
        id: bar
        anchors.fill: parent
        borderWeight: 1
        enableGlowFilters: false
    }
}
