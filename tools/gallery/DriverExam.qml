import QtQuick
import Varn.Components
import App.Buttons
import App.DriverExam

/// What only the exam of professional drivers has.
Page {
    Sample {
        title: "SelfAssessmentButton"
        SelfAssessmentButton { label: "3" }
    }
    Sample {
        title: "SelfAssessmentControl"
        SelfAssessmentControl {}
    }
    Sample {
        title: "MultipleChoiceAnswer: bGQ_MultipleChoiceAnswerSkin"
        MultipleChoiceAnswer {
            label: "Close the doors"
            skinClass: "bGQ_MultipleChoiceAnswerSkin"
            width: 500
        }
    }
}
