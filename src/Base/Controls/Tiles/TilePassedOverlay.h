#pragma once

#include "FailsafeImage.h"
#include "SkinnedComponent.h"

/// Lies over a tile that is not needed any more: the student has passed the theory test.
class TilePassedOverlay : public SkinnedComponent
{
    Q_OBJECT
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<FailsafeImage> decoCupPassed{this, "decoCupPassed", SkinPartBase::Required};
    SkinPart<FailsafeImage> decoGreenLightPassed{this, "decoGreenLightPassed", SkinPartBase::Required};
};
