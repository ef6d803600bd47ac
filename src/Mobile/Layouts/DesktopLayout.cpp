#include "DesktopLayout.h"

void DesktopLayout::updateViewSkins()
{
    TabletLayout::updateViewSkins();
    updateSkinClass("Viewer", "ViewerSkin");
}
