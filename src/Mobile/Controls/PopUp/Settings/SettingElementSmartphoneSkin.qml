import App.Settings

/// Phones have the rows of tablets, in their own sizes.
SettingElementSkin {}
