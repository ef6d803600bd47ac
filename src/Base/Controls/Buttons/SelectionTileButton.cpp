/*
 * Has the image cache fill the picture part at the moment the skin adds it, provided that the
 * button is in picture mode.
 */
#include "SelectionTileButton.h"

#include "Enum.h"
#include "ImageCacheManager.h"

void SelectionTileButton::partAdded(const SkinPartBase &part)
{
    IconButton::partAdded(part);
    if (part == decoImage && selectionTilePictureMode())
        ImageCacheManager::instance().setImageByName(Enum::IMAGE_TYPE_Program, selectionTilePictureSource(),
                                                     decoImage);
}

#include "moc_SelectionTileButton.cpp"
