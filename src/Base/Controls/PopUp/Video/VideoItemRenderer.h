#pragma once

#include "ItemRenderer.h"

/// A film that the student can choose, by its name.
class VideoItemRenderer : public ItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using ItemRenderer::ItemRenderer;

protected:
    void onDataChange() override { setLabel(data().toString()); }
    void onMouseClick() override { tellChange(); }
};
