import App.ItemRenderers
import App.Statistics

/// A branch of topics, with a bar at the end.
NodeItemRendererSkin {
    property alias percentageBar: percentageBar

    TopicBar { id: percentageBar }
}
