import Varn.Components
import App.TextInputs

/// The expected number on phones.
NumberInputSkin { border.color: Theme.color.feedbackCorrectBorderFill }
