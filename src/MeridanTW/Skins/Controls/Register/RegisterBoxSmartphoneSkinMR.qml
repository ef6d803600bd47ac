import App.Register

/// The same on the whole screen of a phone.
RegisterBoxSkinMR {}
