#pragma once

#include "SkinnedComponent.h"

/// Marks a hazard in the picture: one that the student has found, or has missed.
class PracticalModuleSpot : public SkinnedComponent
{
    Q_OBJECT
    OBSERVABLE(int, number, Number, 0)
    OBSERVABLE(bool, isFound, IsFound, false)
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;
};
