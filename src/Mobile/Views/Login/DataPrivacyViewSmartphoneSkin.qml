import App.Login

/// The privacy policy on phones.
DataPrivacyViewSkin {}
