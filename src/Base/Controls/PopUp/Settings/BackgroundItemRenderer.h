#pragma once

#include "FailsafeImage.h"
#include "ItemRenderer.h"

/// One of the backgrounds to choose from; a tap takes it.
class BackgroundItemRenderer : public ItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using ItemRenderer::ItemRenderer;

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void leaveScreen() override;
    void onDataChange() override;
    void onMouseClick() override;

    SkinPart<FailsafeImage> imgThumb{this, "imgThumb", SkinPartBase::Required};

private:
    void updateSelection();
    void showThumbnail();
};
