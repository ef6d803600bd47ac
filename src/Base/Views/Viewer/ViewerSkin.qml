import App.Viewer

/// The frame of all desktop screens, which know one more way in, and keep their distance from the news.
ViewerTabletSkin {
    furtherFactories: ({
        fctLoginMidwayView: ["LoginMidwayView", 0, 0],
        fctNewsView: ["NewsView", 20, 20]
    })
}
