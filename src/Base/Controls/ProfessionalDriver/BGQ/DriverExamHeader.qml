import Varn.Components
import App.Exam

/// The header of a professional driver's exam, with the number of answers on its bar.
ExamHeaderBar {
    // White figures need dark grounds.
    pbQuestionsDone.backgroundColor: "#707070"
    pbQuestionsDone.fillColor: "#183E7A"
}
