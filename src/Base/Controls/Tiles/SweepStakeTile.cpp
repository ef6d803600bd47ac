#include "SweepStakeTile.h"

#include "Accessors.h"
#include "Enum.h"
#include "ImageCacheManager.h"
#include "Student.h"

void SweepStakeTile::partAdded(const SkinPartBase &part)
{
    TileBase::partAdded(part);
    const QString address = student().sweepStake().tileImageUrl;
    // Like the pictures of the news, it is known by its address alone.
    if (part == imgLogo && !address.isEmpty())
        ImageCacheManager::instance().setImageByName(Enum::IMAGE_TYPE_News, address, imgLogo);
}

#include "moc_SweepStakeTile.cpp"
