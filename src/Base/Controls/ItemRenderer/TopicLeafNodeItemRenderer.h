#pragma once

#include "TopicItemRenderer.h"

/// A topic to practise, with the answers to its questions.
class TopicLeafNodeItemRenderer : public TopicItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using TopicItemRenderer::TopicItemRenderer;
};
