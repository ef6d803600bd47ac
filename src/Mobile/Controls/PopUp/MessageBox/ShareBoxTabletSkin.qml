import App.PopUps

/// The button to share has a text alone, and is the main one.
ShareBoxSkin { btnFacebookShare.skinClass: "MainButtonSkin" }
