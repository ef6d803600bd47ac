import App.ItemRenderers
import App.Statistics

/// A branch of topics, with counts and a bar at the end.
NodeItemRendererSkin {
    property alias topicStatistic: topicStatistic

    TopicStatistic { id: topicStatistic }
}
