import App.Viewer

/// The frame of all desktop screens, which know one more way in.
ViewerTabletSkin { furtherFactories: ({ fctLoginMidwayView: ["LoginMidwayView", 0, 0] }) }
