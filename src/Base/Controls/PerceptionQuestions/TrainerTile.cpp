/*
 * Keeps a tile hidden until it is settled whether it has a picture. onDataChange() resets the tile
 * and calls showItem(), where a subclass asks for the picture with showPicture(); appear() then
 * ends the wait, with the picture or without. Online, the tile stays hidden until the picture
 * completes or fails.
 */
#include "TrainerTile.h"

#include "Accessors.h"
#include "GetText.h"
#include "ImageCacheManager.h"
#include "StatusManager.h"
#include "StringUtil.h"

using namespace Qt::StringLiterals;

void TrainerTile::partAdded(const SkinPartBase &part)
{
    ItemRenderer::partAdded(part);
    if (part != imageDisplay)
        return;
    connect(imageDisplay, &FailsafeImage::complete, this, [this] { appear(true); });
    connect(imageDisplay, &FailsafeImage::failed, this, [this] { appear(false); });
    // Data that came before this part was passed over by onDataChange(), so it is handled now.
    onDataChange();
}

void TrainerTile::onDataChange()
{
    if (!imageDisplay)
        return;
    // The reset must come before showItem(), because appear() may already be called while the
    // picture is being set.
    m_isFadedIn = false;
    setIsWithoutPicture(false);
    applySkinState();
    if (data().isNull())
        ImageCacheManager::instance().clearImage(imageDisplay);
    else
        showItem();
}

void TrainerTile::showPicture(const QString &imageType, const QString &fileName)
{
    if (fileName.isEmpty())
        return appear(false);
    ImageCacheManager::instance().setImageByName(imageType, fileName, imageDisplay);
    stopWaitingOffline();
}

void TrainerTile::showPicture(const QString &imageType, double id)
{
    // NaN means that there is no picture; an id of 12 is looked up as 12.jpg.
    if (qIsNaN(id))
        return appear(false);
    ImageCacheManager &images = ImageCacheManager::instance();
    const QString fileName = StringUtil::fromNumber(id) + u".jpg"_s;
    // The catalogue has it in its full size, which takes long to decode for each tile.
    if (status().offlineMode() && images.findPicture(fileName, imageType).isEmpty())
        images.setImageById(imageType, id, imageDisplay);
    else
        images.setImageByName(imageType, fileName, imageDisplay);
    stopWaitingOffline();
}

void TrainerTile::stopWaitingOffline()
{
    // A picture that completed while it was being set has already called appear(true), which must
    // not be undone here.
    if (!m_isFadedIn && status().offlineMode())
        appear(false);
}

void TrainerTile::appear(bool hasPicture)
{
    setIsWithoutPicture(!hasPicture);
    m_isFadedIn = true;
    invalidateSkinState();
}

QString TrainerTile::currentSkinState() const
{
    return m_isFadedIn ? ItemRenderer::currentSkinState() : u"hidden"_s;
}

QString TrainerTile::accessibleRemark() const
{
    return result().isEmpty() ? QString()
                              : getText(result() == "correct"_L1 ? u"Access.Right"_s : u"Access.Wrong"_s);
}

void TrainerTile::leaveScreen()
{
    if (imageDisplay)
        ImageCacheManager::instance().clearImage(imageDisplay);
    ItemRenderer::leaveScreen();
}

#include "moc_TrainerTile.cpp"
