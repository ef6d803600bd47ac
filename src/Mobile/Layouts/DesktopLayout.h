#pragma once

#include "TabletLayout.h"

/// A tablet design in a window, with what only desktops have.
template <typename Tablet = TabletLayout>
class DesktopLayout : public Tablet
{
public:
    using Tablet::Tablet;

protected:
    void updateControlSkins() override
    {
        Tablet::updateControlSkins();
        // Devices have keys for the volume.
        Tablet::updateSkinClasses("AudioBookPlayer Mp3Player VideoPlayer", "Skin");
    }

    void updateViewSkins() override
    {
        Tablet::updateViewSkins();
        // Videos play beside their list.
        Tablet::updateSkinClasses("VideoListView Viewer", "Skin");
    }
};
