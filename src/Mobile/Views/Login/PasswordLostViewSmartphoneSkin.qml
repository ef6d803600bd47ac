import App.Login

/// The same on this edition's tablets.
PasswordLostViewSkin {}
