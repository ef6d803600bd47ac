import App.ItemRenderers
import App.Statistics

/// A topic to choose, with a bar at the end.
LeafNodeItemRendererSkin {
    property alias percentageBar: percentageBar

    TopicBar { id: percentageBar }
}
