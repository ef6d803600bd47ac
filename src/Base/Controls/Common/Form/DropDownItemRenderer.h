#pragma once

#include "ItemRenderer.h"

/// An entry of an open drop-down list. It tells the list when it is tapped, or when the list shall close.
class DropDownItemRenderer : public ItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using ItemRenderer::ItemRenderer;

protected:
    void onDataChange() override { setLabel(data().toString()); }
    void onMouseClick() override { tellChange(); }
    void keyPressEvent(QKeyEvent *event) override;
};
