#pragma once

#include "SkinnedComponent.h"
#include "TouchButton.h"

/// Stands in the place of the tiles for an account that this app has nothing for, with the way to log off.
class NothingOffered : public SkinnedComponent
{
    Q_OBJECT
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<TouchButton> btnLogOff{this, "btnLogOff", SkinPartBase::Required};
};
