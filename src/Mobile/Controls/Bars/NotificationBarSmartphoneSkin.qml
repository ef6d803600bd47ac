import App.Bars

/// A notice on phones.
NotificationBarSkin {}
