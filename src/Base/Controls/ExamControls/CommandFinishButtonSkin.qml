import QtQuick
import Varn.Components
import App.ExamControls

/// Ends the exam, or the look through it.
CommandSkin {
    border: Theme.color.themeFill
    fill: Qt.tint(Theme.color.tileHeaderBackgroundFill, Qt.alpha(Theme.color.themeBackgroundFill, 0.2))
}
