import App.Viewer

/// The frame of all desktop screens, which know one more way in and what a presenting host shows, and keep their
/// distance from the news.
ViewerTabletSkin {
    furtherFactories: ({
        fctLoginMidwayView: ["LoginMidwayView", 0, 0],
        fctNewsView: ["NewsView", 20, 20],
        fctSyncBookPageSelectionView: ["SyncBookPageSelectionView", 0, 0]
    })
}
