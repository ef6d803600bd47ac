import App.Viewer

/// The frame of all desktop screens, which keep their distance from the news.
ViewerTabletSkin {
    furtherFactories: ({ fctNewsView: ["NewsView", 20, 20] })
}
