#pragma once

#include "RadioButtonGroup.h"
#include "SkinnedComponent.h"

/// Narrows the trainer of question variants down to those with pictures or those with animations.
class VariantFilter : public SkinnedComponent
{
    Q_OBJECT
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

protected:
    void partAdded(const SkinPartBase &part) override;

    /// Its values are the Enum::VARIANTFILTER_ ones.
    SkinPart<RadioButtonGroup> rdgFilter{this, "rdgFilter", SkinPartBase::Required};
};
