/*
 * Fills the logo as soon as its part is added: with the school's own if the settings hold one,
 * else with the program's.
 */
#include "EvalTile.h"

#include "Accessors.h"
#include "Enum.h"
#include "ImageCacheManager.h"
#include "SettingContainer.h"

void EvalTile::partAdded(const SkinPartBase &part)
{
    TileBase::partAdded(part);
    if (part != imgLogo)
        return;
    ImageCacheManager &images = ImageCacheManager::instance();
    if (settings().customizingGroupLogo->isEmpty())
        images.setImageByName(Enum::IMAGE_TYPE_Program, images.programGroupLogo(), imgLogo);
    else
        images.setCustomizingGroupLogo(imgLogo);
}

#include "moc_EvalTile.cpp"
