import App.Login

/// The loading screen on phones.
LoadingSplashScreenSkin {}
