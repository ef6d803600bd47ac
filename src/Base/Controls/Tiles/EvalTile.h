#pragma once

#include "TileBase.h"

/// Leads to the questionnaires about the training, below the logo of the driving school.
class EvalTile : public TileBase
{
    Q_OBJECT
    QML_ELEMENT

public:
    using TileBase::TileBase;

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<FailsafeImage> imgLogo{this, "imgLogo", SkinPartBase::Required};
};
