#pragma once

#include "NodeDataItemRenderer.h"

/// A node with others below it; selected, it is open.
class NodeItemRenderer : public NodeDataItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using NodeDataItemRenderer::NodeDataItemRenderer;
};
