import App.Register

/// The same on phones, in their measures.
RegisterBGQClassSelectSkin {}
