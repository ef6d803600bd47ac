import App.Bars

/// The side menu with this edition's language row.
ApplicationMenuBarSmartphoneSkin {
    btnLanguage.iconSource: "roruLanguage"
    btnLanguage.skinClass: "ApplicationMenuButtonLanguageSidemenuSkinMR"
}
