#pragma once

#include "PercentageDisplayBase.h"
#include "TileBase.h"

/// Leads to the quick training on the web and shows how far the student is in it.
class HopscotTile : public TileBase
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit HopscotTile(QQuickItem *parent = nullptr);

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<PercentageDisplayBase> flashCardPercentage{this, "flashCardPercentage", SkinPartBase::Required};

private:
    void showProgress();
};
