#pragma once

#include "TabletLayout.h"

/// The tablet layout with this edition's skins.
class TabletLayoutMR : public TabletLayout
{
public:
    using TabletLayout::TabletLayout;

protected:
    void updateControlSkins() override;
    void updateViewSkins() override;
};
