import QtQuick
import Varn.Components
import App.Statistics

/// What the student has reached.
Page {
    Sample {
        title: "TheoryStatistic"
        TheoryStatistic {
            Component.onCompleted: {
                const shown = {
                    lblQuestions: Texts.get("Common.Questions"),
                    lblQuestionCount: "394/932",
                    lblCorrectCount: "356",
                    lblWrongCount: "38",
                    lblNotAnsweredCount: "538",
                    lblExamSimulations: Texts.get("Common.ExamSimulations"),
                    lblExamSimulationCount: "3/10",
                    lblCorrectExamCount: "2",
                    lblWrongExamCount: "1",
                    lblRemainingExamCount: "7",
                    lblForcedExamPoints: Texts.get("Exam.PointsReached"),
                    lblForcedExamPointsReached: "96/110",
                    lblForcedExamQuestions: Texts.get("Exam.QuestionsAnsweredCorrectly"),
                    lblForcedExamQuestionsCount: "27/30",
                    lblForcedExamResult: Texts.get("ExamResult.Passed.Short"),
                    lblForcedExamResultMotivation: Texts.get("Info.ForcedExam.Passed")
                }
                for (const part in shown)
                    skin[part].text = shown[part]
                lblForcedExamResultColor = Theme.color.feedbackCorrectFontColor
                skin["resultSmiley"].source = "dashboardHappySmiley"
                skin["resultSmileyMask"].fill = Theme.color.feedbackCorrectFill
                skin["flashCardPercentage"].correctPercentage = 38
                skin["flashCardPercentage"].wrongPercentage = 4
                skin["examPercentage"].correctPercentage = 20
                skin["examPercentage"].wrongPercentage = 10
            }
        }
    }
    Sample {
        title: "EbookStatistic"
        EbookStatistic {
            Component.onCompleted: {
                skin["lblChapterCount"].text = "3/12"
                skin["ebookPercentage"].correctPercentage = 25
            }
        }
    }
    Sample {
        title: "PraxisStatistic"
        PraxisStatistic {
            label: Texts.get("State.VideoList")
            percentage: 75
        }
    }
    Sample {
        title: "PraxisStatisticTinySmartphoneSkin"
        visible: Guide.phone
        PraxisStatistic {
            label: Texts.get("State.VideoList")
            percentage: 33.5
            skinClass: Guide.phone ? "PraxisStatisticTinySmartphoneSkin" : ""
        }
    }
    Row {
        anchors.left: parent.left
        spacing: Guide.space4

        Repeater {
            model: [true, false]
            PercentageRing {
                required property bool modelData
                correctPercentage: 60
                openPercentage: 10
                showBorder: modelData
                wrongPercentage: 20
            }
        }
        Repeater {
            model: [NaN, 0, 60, 100]
            TheoryPercentageHalfRing {
                required property real modelData
                percentage: modelData
                rotation: -90
            }
        }
        OfflineStatistic {}
    }
    Row {
        anchors.left: parent.left
        spacing: Guide.space4

        Repeater {
            model: [false, true]
            PercentageBar {
                required property bool modelData
                correctPercentage: 40
                drawVertical: modelData
                height: drawVertical ? 120 : 20
                openPercentage: 10
                unansweredPercentage: 20
                width: drawVertical ? 20 : 400
                wrongPercentage: 20
            }
        }
    }
}
