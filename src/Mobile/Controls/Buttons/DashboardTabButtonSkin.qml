import App.Design

/// A tab of the learning progress: its icon, and a line below the chosen one.
TabSkin {}
