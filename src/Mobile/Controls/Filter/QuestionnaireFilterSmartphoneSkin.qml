import App.PracticeStatus

/// The tree of question sheets on phones.
TopicFilterSkin {}
