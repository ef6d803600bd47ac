/*
 * Builds a product's media catalogue from XML and tracks which of its items the device holds.
 * loadFromXML() sorts the groups into types and qualities, asks the shared cache for the path of
 * the items and selects one quality per type. Later queries work on the selected qualities and on
 * a map from item id to local address. Downloads run through the cache, whose reports come back by
 * signal and are filtered by product. initialize() has to run before anything that needs the
 * cache.
 */
#include "MediaCacheContainer.h"

#include "Enum.h"
#include "MediaCacheItem.h"
#include "SessionData.h"
#include "StatusData.h"
#include "Xml.h"

#include <algorithm>
#include <stdexcept>

namespace {

// One cache serves all catalogues. It is not owned here and nothing here deletes it.
IMediaItemCache *s_cache = nullptr;

} // namespace

MediaCacheContainer &MediaCacheContainer::current()
{
    return SessionData::getMediaCacheByProductId(StatusData::instance().currentProductId());
}

void MediaCacheContainer::initialize(IMediaItemCache *cache)
{
    s_cache = cache;
}

IMediaItemCache &MediaCacheContainer::cache()
{
    if (!s_cache)
        throw std::logic_error("The media catalogue has no cache!");
    return *s_cache;
}

void MediaCacheContainer::loadFromXML(const pugi::xml_node &catalogue)
{
    // Types and ids are only ever added below, so a second load would pile up on the first without
    // this.
    cleanup();
    m_isLoaded = true;
    QList<Type> types;
    for (const pugi::xml_node group : Xml::Elements(catalogue)) {
        const QString key = Xml::text(group, "type");
        // Groups of the same type need not be adjacent in the XML. Finding the type by key gathers
        // all its qualities in one object, which lets them exclude each other when one is
        // selected.
        const auto known =
            std::find_if(types.cbegin(), types.cend(), [&](const Type &type) { return type->key() == key; });
        const Type type = known != types.cend() ? *known : std::make_shared<MediaCacheType>(key);
        if (known == types.cend())
            types.append(type);
        type->addQuality(m_productId, group);
    }
    // A type whose groups hold nothing for the student has no quality and is left out.
    // updateCachedState() relies on this, as it selects a quality in every type without a null
    // check.
    std::copy_if(types.cbegin(), types.cend(), std::back_inserter(m_types),
                 [](const Type &type) { return !type->qualityList().isEmpty(); });
    updateCachedState();
}

void MediaCacheContainer::cleanup()
{
    m_isLoaded = false;
    m_types.clear();
    m_mediaItemList.clear();
    m_mediaItemMap.clear();
}

QStringList MediaCacheContainer::typeKeys() const
{
    QStringList keys;
    for (const Type &type : m_types)
        keys += type->key();
    return keys;
}

MediaCacheContainer::Type MediaCacheContainer::getType(const QString &key) const
{
    // An unknown key has the index -1, for which value() returns a null pointer.
    return m_types.value(typeKeys().indexOf(key));
}

bool MediaCacheContainer::hasUncachedItems(bool skipQuestionVideos) const
{
    const auto selected = selectedQualities();
    return std::any_of(selected.begin(), selected.end(), [&](const auto &quality) {
        if (skipQuestionVideos && quality->typeKey() == Enum::MEDIACACHE_TYPE_QuestionVideo)
            return false;
        const QList<Item> &items = quality->items();
        // This asks by id, so an item counts as present even if the stored file is its encoding in
        // another quality.
        return std::any_of(items.begin(), items.end(),
                           [this](const Item &item) { return !isItemCached(item->mediaItemLanguageId()); });
    });
}

bool MediaCacheContainer::updateItemById(qint64 id)
{
    const Item item = getItem(id);
    // A file that has vanished loses its address and its byte count. An id outside the selected
    // qualities yields false and changes nothing.
    const bool isThere = item && updateItem(item);
    if (item && !isThere)
        markMissing(item);
    return isThere;
}

MediaCacheContainer::Item MediaCacheContainer::getItem(qint64 id) const
{
    for (const auto &quality : selectedQualities()) {
        for (const Item &item : quality->items()) {
            if (item->mediaItemLanguageId() == id)
                return item;
        }
    }
    return {};
}

QList<MediaCacheContainer::Item> MediaCacheContainer::getDownloadList() const
{
    QList<Item> missing;
    for (const auto &quality : selectedQualities()) {
        // The cache is asked for this very encoding. The map would not do, since it knows only the
        // id, which other qualities share.
        std::copy_if(quality->items().begin(), quality->items().end(), std::back_inserter(missing),
                     [](const Item &item) { return cache().getPath(*item).isEmpty(); });
    }
    std::reverse(missing.begin(), missing.end());
    return missing;
}

void MediaCacheContainer::deleteQuality(const MediaCacheQuality &quality)
{
    for (const Item &item : quality.items()) {
        // An item that the cache did not delete keeps its address and its byte count.
        if (cache().deleteItem(*item))
            markMissing(item);
    }
}

void MediaCacheContainer::downloadItem(const Item &item)
{
    // The address goes before the download starts, so nobody is given a file that is about to be
    // replaced.
    markMissing(item);
    if (const Type type = getType(item->typeKey())) {
        // The encodings of an id share one place on the device, so the bytes of the others are
        // reset too. Otherwise localSize() of another quality would go on counting them.
        for (const auto &quality : type->qualityList()) {
            for (const Item &encoding : quality->items()) {
                if (encoding->mediaItemLanguageId() == item->mediaItemLanguageId())
                    encoding->downloadedBytes = 0;
            }
        }
    }

    using Cache = IMediaItemCache;
    // The connections are made before the download starts, so that no early report is lost. As
    // this runs for each item, they are unique; otherwise every report would arrive once per call.
    connect(&cache(), &Cache::reportProgress, this, &MediaCacheContainer::onProgress, Qt::UniqueConnection);
    connect(&cache(), &Cache::reportCompletion, this, &MediaCacheContainer::onCompletion,
            Qt::UniqueConnection);
    connect(&cache(), &Cache::reportRetry, this, &MediaCacheContainer::onRetry, Qt::UniqueConnection);
    connect(&cache(), &Cache::reportError, this, &MediaCacheContainer::onError, Qt::UniqueConnection);
    cache().downloadItem(item);
}

void MediaCacheContainer::onProgress(const Item &item, qint64 bytes)
{
    if (item->productId() == m_productId)
        emit reportProgress(item, bytes);
}

void MediaCacheContainer::onCompletion(const Item &item)
{
    if (item->productId() != m_productId)
        return;
    // The address is entered before the signal goes out, so receivers can already ask getItemUrl()
    // for it.
    updateItem(item);
    emit reportCompletion(item);
}

void MediaCacheContainer::onRetry(const Item &item)
{
    if (item->productId() == m_productId)
        emit reportRetry(item);
}

void MediaCacheContainer::onError(const Item &item, const QString &text)
{
    if (item->productId() == m_productId)
        emit reportError(item, text);
}

QList<std::shared_ptr<MediaCacheQuality>> MediaCacheContainer::selectedQualities() const
{
    QList<std::shared_ptr<MediaCacheQuality>> selected;
    for (const Type &type : m_types) {
        for (const auto &quality : type->qualityList()) {
            if (quality->selected())
                selected.append(quality);
        }
    }
    return selected;
}

/// Chooses in each type the quality of which the device holds most.
void MediaCacheContainer::updateCachedState()
{
    for (const Type &type : m_types) {
        // Starting at -1 lets the first quality win even when nothing is stored. Ties stay with
        // the earlier one: counts of 3, 5 and 5 choose the second.
        qsizetype highest = -1;
        std::shared_ptr<MediaCacheQuality> fullest;
        for (const auto &quality : type->qualityList()) {
            qsizetype count = 0;
            for (const Item &item : quality->items()) {
                m_mediaItemList.insert(item->mediaItemLanguageId());
                // An id already found in an earlier quality is not looked up again and does not
                // count for this one.
                if (!isItemCached(item->mediaItemLanguageId()) && updateItem(item))
                    ++count;
            }
            if (count > highest) {
                highest = count;
                fullest = quality;
            }
        }
        // The signal that this emits makes the type deselect its other qualities.
        fullest->setSelected(true);
    }
}

bool MediaCacheContainer::updateItem(const Item &item)
{
    // Without a path nothing is changed; a caller that knows of an older entry has to remove it
    // with markMissing().
    const QUrl path = cache().getPath(*item);
    if (path.isEmpty())
        return false;
    item->downloadedBytes = item->size();
    m_mediaItemMap.insert(item->mediaItemLanguageId(), path);
    return true;
}

void MediaCacheContainer::markMissing(const Item &item)
{
    item->downloadedBytes = 0;
    m_mediaItemMap.remove(item->mediaItemLanguageId());
}

#include "moc_MediaCacheContainer.cpp"
