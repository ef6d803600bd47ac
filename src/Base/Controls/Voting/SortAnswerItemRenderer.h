#pragma once

#include "ItemRenderer.h"

/// An option that the student drags to its place.
class SortAnswerItemRenderer : public ItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using ItemRenderer::ItemRenderer;

    QQuickItem *dragHandle() const override { return handle; }

protected:
    void onDataChange() override;

    SkinPart<QQuickItem> handle{this, "handle", SkinPartBase::Required};
};
