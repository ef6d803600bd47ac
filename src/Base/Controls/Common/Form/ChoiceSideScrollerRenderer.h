#pragma once

#include "ItemRenderer.h"

/// A text of a strip. It only shows what stands in the middle.
class ChoiceSideScrollerRenderer : public ItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit ChoiceSideScrollerRenderer(QQuickItem *parent = nullptr) : ItemRenderer(parent)
    {
        setInteractive(false);
    }

protected:
    void onDataChange() override { setLabel(data().toString()); }
};
