import App.Login

/// The same on phones.
LoginDemoViewSmartphoneSkin {}
