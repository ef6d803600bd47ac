import App.Bars

/// Why a log-in did not work, on phones.
ValidationNotificationBarSkin {}
