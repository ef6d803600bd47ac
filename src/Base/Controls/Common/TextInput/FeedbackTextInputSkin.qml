import Varn.Components
import App.TextInputs

/// The expected number.
NumberInputSkin { border.color: Theme.color.feedbackCorrectBorderFill }
