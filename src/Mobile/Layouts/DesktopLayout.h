#pragma once

#include "TabletLayout.h"

/// The tablet design in a window, with the screens that only desktops have.
class DesktopLayout : public TabletLayout
{
public:
    using TabletLayout::TabletLayout;

protected:
    void updateViewSkins() override;
};
