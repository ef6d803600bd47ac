#pragma once

#include "TopicItemRenderer.h"

/// The heading of a whole tree, with the answers to its questions.
class TopicRootNodeItemRenderer : public TopicItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using TopicItemRenderer::TopicItemRenderer;
};
