import App.Practice

/// The question screen of this edition on tablets and desktops.
QuestionTabletScreen {}
