/*
 * Hands a media type's qualities to an inner list once both the data and the list part are there,
 * whichever comes first; the row itself is not interactive.
 */
#include "MediaItemTypeItemRenderer.h"

#include "MediaCacheType.h"

MediaItemTypeItemRenderer::MediaItemTypeItemRenderer(QQuickItem *parent) : ItemRenderer(parent)
{
    setInteractive(false);
}

void MediaItemTypeItemRenderer::onDataChange()
{
    const auto type = data().value<std::shared_ptr<MediaCacheType>>();
    if (dgQualities && type)
        dgQualities->setDataProvider(DataGroup::items<MediaCacheQuality>(type->qualityList()));
}

void MediaItemTypeItemRenderer::partAdded(const SkinPartBase &part)
{
    ItemRenderer::partAdded(part);
    if (part == dgQualities)
        onDataChange();
}

#include "moc_MediaItemTypeItemRenderer.cpp"
