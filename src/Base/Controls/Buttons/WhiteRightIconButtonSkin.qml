import App.Buttons

/// The same, with the icon behind the label.
WhiteLeftIconButtonSkin { iconAtEnd: true }
