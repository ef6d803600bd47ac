/*
 * Holds the qualities of one media type and keeps at most one selected. Each quality reports its
 * selection by signal, and the handler then deselects the others.
 */
#include "MediaCacheType.h"

QStringList MediaCacheType::qualityKeys() const
{
    QStringList keys;
    for (const Quality &quality : m_qualities)
        keys += quality->key();
    return keys;
}

MediaCacheType::Quality MediaCacheType::getQuality(const QString &key) const
{
    return m_qualities.value(qualityKeys().indexOf(key));
}

void MediaCacheType::addQuality(int productId, const pugi::xml_node &group)
{
    const auto quality = std::make_shared<MediaCacheQuality>(productId, group);
    if (quality->items().isEmpty())
        return;
    m_qualities.prepend(quality);
    // The lambda holds a plain pointer; a shared one would keep the quality alive through its own
    // connection.
    connect(quality.get(), &MediaCacheQuality::selectedChanged, this,
            [this, selected = quality.get()] { onQualitySelect(selected); });
}

void MediaCacheType::onQualitySelect(const MediaCacheQuality *selected)
{
    // Deselecting the others below emits the same signal again, and those calls end here.
    if (!selected->selected())
        return;
    for (const Quality &quality : m_qualities) {
        if (quality.get() != selected)
            quality->setSelected(false);
    }
}

#include "moc_MediaCacheType.cpp"
