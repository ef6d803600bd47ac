import App.Login

/// New questions on phones.
QMVUpgradeViewSkin {}
