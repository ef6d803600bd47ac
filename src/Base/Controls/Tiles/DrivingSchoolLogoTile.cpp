/*
 * Decides what the tile shows at the moment its picture part is added. The partner brand comes
 * first and shows an address, then the school's own logo; without one, product and platform choose
 * between address, built-in picture and program logo.
 */
#include "DrivingSchoolLogoTile.h"

#include "Accessors.h"
#include "Edition.h"
#include "Enum.h"
#include "ImageCacheManager.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "TileCommands.h"
#include "VarnApplication.h"

using namespace Qt::StringLiterals;

void DrivingSchoolLogoTile::partAdded(const SkinPartBase &part)
{
    TileBase::partAdded(part);
    if (part != imgLogo)
        return;
    // The substitute for a logo that cannot be loaded fills the tile as well.
    connect(imgLogo, &FailsafeImage::sourceChanged, this, [this] {
        // When the program logo turns up as the source, the picture is not the school's own,
        // whatever the settings said.
        const ImageCacheManager &images = ImageCacheManager::instance();
        if (imgLogo->source() == images.findPicture(images.programGroupLogo(), Enum::IMAGE_TYPE_Program))
            setHasSchoolLogo(false);
    });
    // Called after connecting, so that a source set in here is noticed too.
    showLogo();
}

void DrivingSchoolLogoTile::showLogo()
{
    ImageCacheManager &images = ImageCacheManager::instance();
    if (edition().partnerBrand)
        return showLink();
    setHasSchoolLogo(!settings().customizingGroupLogo->isEmpty());
    if (hasSchoolLogo())
        return images.setCustomizingGroupLogo(imgLogo);

    // The shop's rules allow no links and no foreign logos there.
    const bool isStrict = VarnApplication::isIOS();
    const int product = status().currentProductId();
    if (product == Enum::PRODUCT_BGQ || product == Enum::PRODUCT_BKF) {
        if (isStrict)
            imgLogo->setSource(u"bkfDecoImage"_s);
        else
            showLink();
    } else if (isStrict && !edition().schoolLogoOnIOS) {
        imgLogo->setSource(u"twDecoImage"_s);
    } else {
        images.setImageByName(Enum::IMAGE_TYPE_Program, images.programGroupLogo(), imgLogo);
    }
}

void DrivingSchoolLogoTile::showLink()
{
    QString address = TileCommands::drivingSchoolPage();
    if (const qsizetype scheme = address.indexOf("://"_L1); scheme >= 0)
        address.remove(0, scheme + 3);
    if (address.endsWith(u'/'))
        address.chop(1);
    setLabel(address);
}

#include "moc_DrivingSchoolLogoTile.cpp"
