/*
 * Loads the grid picture when the tile enters the screen and clears it on leaving. A part added
 * later triggers the loading itself.
 */
#include "CalendarTile.h"

#include "Enum.h"
#include "ImageCacheManager.h"

void CalendarTile::partAdded(const SkinPartBase &part)
{
    TileBase::partAdded(part);
    if (part == decoImage2)
        showGrid();
}

void CalendarTile::enterScreen()
{
    TileBase::enterScreen();
    showGrid();
}

void CalendarTile::leaveScreen()
{
    TileBase::leaveScreen();
    ImageCacheManager::instance().clearImage(decoImage2);
}

void CalendarTile::showGrid()
{
    // Either caller may come too early, before the tile has a window or before the part exists.
    if (decoImage2 && window())
        ImageCacheManager::instance().setImageByName(Enum::IMAGE_TYPE_Theme,
                                                     QStringLiteral("decoCalendarGrid.jpg"), decoImage2);
}

#include "moc_CalendarTile.cpp"
