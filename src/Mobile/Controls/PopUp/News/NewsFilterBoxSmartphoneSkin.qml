import App.News

/// The choice of news on phones.
NewsFilterBoxSkin { implicitWidth: 700 }
