#pragma once

#include "FailsafeImage.h"
#include "ItemRenderer.h"

/// A small picture of a textbook page, with the page's number.
class BookPagePreviewItemRenderer : public ItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using ItemRenderer::ItemRenderer;

    /// What students call the page of this key.
    static QString bookLabel(const QString &page);

protected:
    void partAdded(const SkinPartBase &part) override;
    void leaveScreen() override;
    void onDataChange() override;
    void onMouseClick() override { tellChange(); }

    SkinPart<FailsafeImage> imageDisplay{this, "imageDisplay", SkinPartBase::Required};

private:
    void showPreview();
};
