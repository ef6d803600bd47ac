#pragma once

#include "TopicItemRenderer.h"

/// A topic to choose, with the shares of its flash cards.
class FlashCardLeafNodeItemRenderer : public TopicItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using TopicItemRenderer::TopicItemRenderer;
};
