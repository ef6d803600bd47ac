import App.Bars

/// The menu row with this edition's language entry.
ApplicationMenuBarSkin { btnLanguage.skinClass: "ApplicationMenuButtonLanguageSkinMR" }
