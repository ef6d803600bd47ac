#pragma once

#include "ItemRenderer.h"

/// A text of a drum. It only shows what stands in the middle.
class ChoiceScrollerRenderer : public ItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit ChoiceScrollerRenderer(QQuickItem *parent = nullptr) : ItemRenderer(parent)
    {
        setInteractive(false);
    }

protected:
    void onDataChange() override { setLabel(data().toString()); }
};
