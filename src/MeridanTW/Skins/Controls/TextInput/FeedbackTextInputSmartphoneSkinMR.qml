import QtQuick
import Varn.Components
import App.TextInputs

/// The expected number on phones, on the ground of right answers.
NumberInputSkin {
    border.color: Theme.color.feedbackCorrectBorderFill
    fill: Qt.tint(Theme.color.themeIconFill, Qt.alpha(Theme.color.feedbackCorrectFill, 0.1))
}
