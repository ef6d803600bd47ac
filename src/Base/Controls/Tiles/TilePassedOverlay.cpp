/*
 * Gives the overlay its two pictures, a cup and a green light, as the skin attaches the part for
 * each; the order in which the two parts come does not matter.
 */
#include "TilePassedOverlay.h"

#include "Enum.h"
#include "ImageCacheManager.h"

using namespace Qt::StringLiterals;

void TilePassedOverlay::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    ImageCacheManager &images = ImageCacheManager::instance();
    if (part == decoCupPassed)
        images.setImageByName(Enum::IMAGE_TYPE_Program, u"decoCupPassedBig.png"_s, decoCupPassed);
    else if (part == decoGreenLightPassed)
        images.setImageByName(Enum::IMAGE_TYPE_Program, u"decoGreenLightPassedBig.png"_s,
                              decoGreenLightPassed);
}

#include "moc_TilePassedOverlay.cpp"
