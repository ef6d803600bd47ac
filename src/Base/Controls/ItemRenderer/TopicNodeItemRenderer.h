#pragma once

#include "TopicItemRenderer.h"

/// A topic with others below it, and the answers to their questions.
class TopicNodeItemRenderer : public TopicItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using TopicItemRenderer::TopicItemRenderer;
};
