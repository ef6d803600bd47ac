import App.PracticeStatus

/// The fields of knowledge on phones.
KnowledgeStatusSkin {}
