import App.Login

/// This edition begins with the language on tablets, too.
LoginDemoViewSmartphoneSkin {}
