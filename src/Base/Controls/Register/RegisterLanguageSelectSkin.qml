import Varn.Components
import App.Register

/// The languages of a new account.
Skin {
    id: skin
    property alias buttonContainer: step.buttonContainer
    property alias fctLanguageButton: step.fctLanguageButton
    property RegisterLanguageSelect hostComponent

    implicitHeight: Guide.phone ? 570 : 384
    implicitWidth: Guide.phone ? 960 : 757

    LanguageStep {
        id: step
    }
}
