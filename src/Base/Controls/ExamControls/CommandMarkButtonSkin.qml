import QtQuick
import Varn.Components
import App.ExamControls
import App.Labels

/// Marks the question, and says of a marked one that it takes the mark away.
CommandSkin {
    id: skin

    labelDisplay.visible: !on.selected

    ShrinkingLabel {
        anchors.fill: skin.labelDisplay
        color: skin.ink
        font: skin.labelDisplay.font
        horizontalAlignment: Text.AlignHCenter
        maxDisplayedLines: 2
        text: Texts.get("RORU.RemoveQuestionMark")
        verticalAlignment: Text.AlignVCenter
        visible: skin.on.selected
    }
}
