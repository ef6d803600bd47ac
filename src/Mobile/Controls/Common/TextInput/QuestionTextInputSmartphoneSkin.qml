import App.TextInputs

/// A number field on phones, without a prompt.
NumberInputSkin {}
