import App.ItemRenderers
import App.Statistics

/// A topic to practise, with counts and a bar at the end.
VideoLeafNodeItemRendererSkin {
    property alias topicStatistic: topicStatistic

    TopicStatistic { id: topicStatistic }
}
