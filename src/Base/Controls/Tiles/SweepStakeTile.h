#pragma once

#include "TileBase.h"

/// Leads to the prize draw that came with the account, and shows its picture.
class SweepStakeTile : public TileBase
{
    Q_OBJECT
    QML_ELEMENT

public:
    using TileBase::TileBase;

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<FailsafeImage> imgLogo{this, "imgLogo", SkinPartBase::Required};
};
