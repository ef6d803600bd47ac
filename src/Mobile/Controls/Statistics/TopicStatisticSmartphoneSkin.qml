import App.Statistics

/// The answers to a topic's questions on phones.
TopicStatisticSkin {}
