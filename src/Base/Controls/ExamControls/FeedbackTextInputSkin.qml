import Varn.Components
import App.TextInputs

/// The expected number, when the student looks through an exam.
NumberInputSkin { border.color: Theme.color.feedbackCorrectBorderFill }
