import App.PracticeStatus

/// A field of knowledge on phones.
KnowledgeStatusEntrySkin {}
