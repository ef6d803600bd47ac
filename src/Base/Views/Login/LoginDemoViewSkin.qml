import Varn.Components
import App.Login

/// The way in without an account on tablets and desktops: first the classes, then the language.
Skin {
    id: skin
    property alias btnBack: languages.btnBack
    property alias btnContinue: classes.btnContinue
    property alias fctClassButton: classes.fctClassButton
    property alias fctLanguageButton: languages.fctLanguageButton
    property alias grpClasses: classes.grpClasses
    property alias grpLanguage: languages.grpLanguage
    property alias grpType: classes.grpType
    property LoginDemoView hostComponent
    property alias rbErsterwerb: classes.rbErsterwerb

    skinStates: "classSelection languageSelection"
    implicitHeight: 332
    implicitWidth: 756

    ClassChoice {
        id: classes
        visible: skin.on.classSelection
    }
    LanguageChoice {
        id: languages
        btnBack.shown: true
        count: skin.hostComponent.languageCount
        visible: skin.on.languageSelection
    }
}
