import QtQuick
import Varn.Components
import App.PracticeStatus

/// The solution, over the lower edge of the picture.
HelpTextOverlay {
    property SmartQuestionSolutionInfoOverlay hostComponent
    property alias lblSolution: overlay.label

    id: overlay
    atEnd: true
    btnInfo.accessibleName: Texts.get("SmartQuestionHelp.Final")
    btnInfo.iconSource: "iconSolution"
    btnInfo.skinClass: "SolutionButtonSkin"
}
