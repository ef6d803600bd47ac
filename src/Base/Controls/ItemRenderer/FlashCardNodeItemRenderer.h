#pragma once

#include "TopicItemRenderer.h"

/// A topic with others below it, and the shares of their flash cards.
class FlashCardNodeItemRenderer : public TopicItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using TopicItemRenderer::TopicItemRenderer;
};
