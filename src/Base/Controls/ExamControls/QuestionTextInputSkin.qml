import App.TextInputs

/// A number field in an exam.
NumberInputSkin {}
