#pragma once

#include "NodeDataItemRenderer.h"

/// A node without others below it; selected, it is chosen.
class LeafNodeItemRenderer : public NodeDataItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using NodeDataItemRenderer::NodeDataItemRenderer;
};
