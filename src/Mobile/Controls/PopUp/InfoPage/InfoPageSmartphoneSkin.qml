import App.InfoPages

/// A page of information on phones.
InfoPageSkin {}
