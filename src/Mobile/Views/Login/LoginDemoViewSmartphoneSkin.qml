import Varn.Components
import App.Login

/// The way in without an account on phones: only the language.
Skin {
    id: skin
    property alias fctLanguageButton: languages.fctLanguageButton
    property alias grpLanguage: languages.grpLanguage
    property LoginDemoView hostComponent

    skinStates: "languageSelection"
    implicitHeight: Guide.phone ? 570 : 332
    implicitWidth: Guide.phone ? 960 : 756

    LanguageChoice {
        id: languages
        count: skin.hostComponent.languageCount
    }
}
