import App.News

/// The choice of news on tablets.
NewsFilterBoxSkin {}
