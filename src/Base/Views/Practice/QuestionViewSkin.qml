import Varn.Components
import App.Practice

/// The question screen of the base edition on tablets and desktops. A judged single choice has its result above the
/// commands.
QuestionTabletScreen {
    id: skin
    readonly property bool isSingleJudged: on.scStates && on.feedbackStates

    answersBottom: (isSingleJudged ? resultPanel.y - column.y : commandRow.y) - Guide.space3
    answersTop: (isSingleJudged ? 118 : 155) - column.y
    explainsMarks: on.scStates
    hasHints: true
    judgedWidth: 101
    resultPanel.anchors.bottomMargin: isSingleJudged ? 152 - (height - column.y - column.height) : 0
    resultPanel.anchors.rightMargin: isSingleJudged ? 0 : commandRow.width + Guide.space3
    resultPanel.height: isSingleJudged ? Guide.target : resultPanel.implicitHeight
}
