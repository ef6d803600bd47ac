import App.Scrollers

/// A Scroller that scrolls by itself while something is dragged near its upper or lower edge.
Scroller {
    /// The dragged item's list asks for it.
    readonly property bool scrollsWhileDragging: true
}
