#include "DesktopLayout.h"

void DesktopLayout::updateViewSkins()
{
    TabletLayout::updateViewSkins();
    // Videos play beside their list.
    updateSkinClasses("VideoListView Viewer", "Skin");
}
