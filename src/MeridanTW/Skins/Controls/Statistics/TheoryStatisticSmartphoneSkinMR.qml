import App.Statistics

/// The theory statistic on this edition's phones, with the exam that the school demanded.
TheoryStatisticSkin {
    id: skin
    property alias lblForcedExamPoints: forcedExam.pointsCaption
    property alias lblForcedExamPointsReached: forcedExam.points
    property alias lblForcedExamQuestions: forcedExam.questionsCaption
    property alias lblForcedExamQuestionsCount: forcedExam.questions
    property alias lblForcedExamResult: forcedExam.result
    property alias lblForcedExamResultMotivation: forcedExam.motivation
    property alias resultSmiley: forcedExam.smiley
    property alias resultSmileyMask: forcedExam.smiley

    ForcedExamResult {
        id: forcedExam
        statistic: skin.hostComponent
        visible: skin.on.forcedExam
        width: parent ? parent.width : 0
    }
}
