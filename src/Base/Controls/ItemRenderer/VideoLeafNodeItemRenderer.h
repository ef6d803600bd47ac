#pragma once

#include "NodeDataItemRenderer.h"

/// A video of the learning aids; selected, it plays.
class VideoLeafNodeItemRenderer : public NodeDataItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using NodeDataItemRenderer::NodeDataItemRenderer;
};
