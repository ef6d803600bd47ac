import QtQuick
import Varn.Components
import App.PracticeStatus

/// The task, over the upper edge of the picture.
HelpTextOverlay {
    property SmartQuestionHelpInfoOverlay hostComponent
    property alias lblInformation: overlay.label

    id: overlay
    btnInfo.accessibleName: Texts.get("SmartQuestionHelp.Task")
    btnInfo.iconSource: "symbolInfo"
    btnInfo.skinClass: "SmartQuestionHelpToolButtonSmartphoneSkin"
}
