#pragma once

#include "SkinnedComponent.h"

/// Shows how the stopping distance follows from the speed.
class BreakingDistanceFormula : public SkinnedComponent
{
    Q_OBJECT
    OBSERVABLE(bool, isWet, IsWet, true, invalidateSkinState())
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

protected:
    QString currentSkinState() const override;
};
