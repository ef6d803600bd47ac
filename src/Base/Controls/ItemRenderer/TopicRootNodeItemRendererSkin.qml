import App.ItemRenderers
import App.Statistics

/// A heading, with counts and a bar at the end.
RootNodeItemRendererSkin {
    property alias topicStatistic: topicStatistic

    TopicStatistic { id: topicStatistic }
}
