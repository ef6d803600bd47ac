#pragma once

#include "TileBase.h"

/// Shows the driving school's logo and leads to its web site.
class DrivingSchoolLogoTile : public TileBase
{
    Q_OBJECT
    /// The picture is a logo of the school's own, not one that was made to fill the tile.
    OBSERVABLE(bool, hasSchoolLogo, HasSchoolLogo, false)
    QML_ELEMENT

public:
    using TileBase::TileBase;

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<FailsafeImage> imgLogo{this, "imgLogo", SkinPartBase::Required};

private:
    void showLogo();
    void showLink();
};
