import App.Bars

/// Why a log-in did not work, on this edition's phones: the text alone.
ValidationNotificationBarSkinMR {}
