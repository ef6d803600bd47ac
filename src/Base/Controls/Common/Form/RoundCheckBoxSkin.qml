import App.FormControls

/// A check box that goes with others of which only one can be chosen.
CheckBoxSkin { round: true }
