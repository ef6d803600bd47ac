#pragma once

#include "ItemRenderer.h"

/// A file that is going to be uploaded. A tap removes it.
class UploadFileRenderer : public ItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using ItemRenderer::ItemRenderer;

protected:
    void onDataChange() override { setLabel(data().toString()); }
    void onMouseClick() override { tellChange(); }
    QString accessibleRemark() const override;
};
