import App.Menus

/// A way of practising in the menus of professional drivers.
LargeTile {}
