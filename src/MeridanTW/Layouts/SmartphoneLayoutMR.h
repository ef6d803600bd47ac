#pragma once

#include "SmartphoneLayout.h"

/// The phone layout with this edition's skins.
class SmartphoneLayoutMR : public SmartphoneLayout
{
public:
    using SmartphoneLayout::SmartphoneLayout;

protected:
    void updateControlSkins() override;
    void updateViewSkins() override;
};
