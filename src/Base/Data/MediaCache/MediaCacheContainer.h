#pragma once

#include <QHash>
#include <QSet>
#include <QUrl>

#include "DelayedActionCollector.h"
#include "MediaCacheType.h"

/// The media catalogue of one product family: what there is for the student, in which qualities, and what is
/// on the device.
class MediaCacheContainer : public DelayedActionCollector
{
    Q_OBJECT

public:
    using Item = IMediaItemCache::Item;
    using Type = std::shared_ptr<MediaCacheType>;

    explicit MediaCacheContainer(int productId) : m_productId(productId) {}

    /// The one of the product that the student works with.
    static MediaCacheContainer &current();

    /// Installs the store of the files for all catalogues; it outlives their use.
    static void initialize(IMediaItemCache *cache);
    static IMediaItemCache &cache();

    /// Reads a "MediaItemCacheList" and looks at what is on the device.
    void loadFromXML(const pugi::xml_node &catalogue);
    void cleanup();
    /// The catalogue is known, though there may be nothing in it for this student.
    bool isLoaded() const { return m_isLoaded; }

    const QList<Type> &typeList() const { return m_types; }
    QStringList typeKeys() const;
    /// Null when there is none of that key.
    Type getType(const QString &key) const;

    /// An item of a chosen quality is missing on the device.
    bool hasUncachedItems(bool skipQuestionVideos) const;
    bool hasCachedItems() const { return !m_mediaItemMap.isEmpty(); }
    /// The id is in the catalogue, in whatever quality.
    bool hasItem(qint64 id) const { return m_mediaItemList.contains(id); }
    bool isItemCached(qint64 id) const { return m_mediaItemMap.contains(id); }
    /// The local address of the item; empty while it is not on the device.
    QUrl getItemUrl(qint64 id) const { return m_mediaItemMap.value(id); }
    /// Looks again whether the item is on the device.
    bool updateItemById(qint64 id);
    /// The item of that id in a chosen quality; null when there is none.
    Item getItem(qint64 id) const;

    /// What is missing of the chosen qualities, the last one listed first.
    QList<Item> getDownloadList() const;
    /// A fifth of the free space is left to the device.
    static bool hasSpaceFor(qint64 bytes)
    {
        return double(bytes) / 4 <= double(cache().spaceAvailable()) / 5;
    }
    void deleteQuality(const MediaCacheQuality &quality);

    /// Downloads the item in the place of whichever quality of it is stored.
    void downloadItem(const Item &item);
    /// Stops the downloads of all catalogues.
    void cancelAllDownloads() { cache().cancelAllDownloads(); }

signals:
    // The reports of the cache on this catalogue's items, once the catalogue knows of them
    void reportProgress(const IMediaItemCache::Item &item, qint64 bytes);
    void reportCompletion(const IMediaItemCache::Item &item);
    void reportRetry(const IMediaItemCache::Item &item);
    void reportError(const IMediaItemCache::Item &item, const QString &text);

private:
    // The cache reports on both catalogues.
    void onProgress(const Item &item, qint64 bytes);
    void onCompletion(const Item &item);
    void onRetry(const Item &item);
    void onError(const Item &item, const QString &text);

    QList<std::shared_ptr<MediaCacheQuality>> selectedQualities() const;
    void updateCachedState();
    bool updateItem(const Item &item);
    void markMissing(const Item &item);

    int m_productId;
    bool m_isLoaded = false;
    QList<Type> m_types;
    QSet<qint64> m_mediaItemList;
    /// The local addresses of what is on the device.
    QHash<qint64, QUrl> m_mediaItemMap;
};
