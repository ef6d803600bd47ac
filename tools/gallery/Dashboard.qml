import QtQuick
import Varn.Components
import App.Buttons
import App.Dashboard

/// The blocks of the learning progress, and the buttons that open it.
Page {
    Sample {
        title: "DashboardRightButton"
        DashboardRightButton { accessibleName: "Progress" }
    }
    Sample {
        title: "DashboardButton"
        DashboardButton { label: Texts.get("Question.CurrentLearningState") }
    }
    Sample {
        title: "PracticeTimeState"
        PracticeTimeState { width: implicitWidth }
    }
    ExamState { width: implicitWidth }
    ExamState {
        skinClass: "ExamStateSkin"
        width: implicitWidth
    }
    QuestionState { width: implicitWidth }
    QuestionState {
        skinClass: Guide.phone ? "NVQuestionStateSmartphoneSkin" : "NVQuestionStateSkin"
        width: implicitWidth
    }
}
