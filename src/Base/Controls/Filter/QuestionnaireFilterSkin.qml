import App.PracticeStatus

/// The tree of question sheets.
TopicFilterSkin {}
