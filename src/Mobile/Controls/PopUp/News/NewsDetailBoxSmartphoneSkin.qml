import App.News

/// The article on phones.
NewsDetailBoxSkin {}
