import App.PracticeStatus

/// The tree of topics on phones.
TopicFilterSkin {}
