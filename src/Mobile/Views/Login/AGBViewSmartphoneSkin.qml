import App.Login

/// The terms and conditions on phones.
AGBViewSkin {}
