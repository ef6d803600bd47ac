import App.Statistics

/// Stands above the topic statistics of a list and says what their columns count.
TopicStatisticSkin { isCaption: true }
