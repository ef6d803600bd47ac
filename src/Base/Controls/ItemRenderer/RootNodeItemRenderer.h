#pragma once

#include "NodeDataItemRenderer.h"

/// The heading of a whole tree.
class RootNodeItemRenderer : public NodeDataItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using NodeDataItemRenderer::NodeDataItemRenderer;
};
