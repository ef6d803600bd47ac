#pragma once

#include "DataGroup.h"
#include "ItemRenderer.h"

/// One type of media with its qualities, of which the student chooses one.
class MediaItemTypeItemRenderer : public ItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit MediaItemTypeItemRenderer(QQuickItem *parent = nullptr);

protected:
    void onDataChange() override;
    void partAdded(const SkinPartBase &part) override;

    SkinPart<DataGroup> dgQualities{this, "dgQualities", SkinPartBase::Required};
};
