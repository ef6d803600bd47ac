#pragma once

#include <QObject>
#include <QUrl>

#include <memory>

class MediaCacheItem;

/// The store of the media catalogue's files on the device, with their downloads.
class IMediaItemCache : public QObject
{
    Q_OBJECT

public:
    using Item = std::shared_ptr<MediaCacheItem>;

    using QObject::QObject;

    /// Free bytes for media files.
    virtual qint64 spaceAvailable() const = 0;

    /// The local address of the item's file; empty unless the whole file is there.
    virtual QUrl getPath(const MediaCacheItem &item) const = 0;

    /// Downloads the item's file, or joins the download that already runs for it.
    virtual void downloadItem(const Item &item) = 0;

    /// Stops every download. None of them reports any more.
    virtual void cancelAllDownloads() = 0;

    /// True when a file was there and is deleted.
    virtual bool deleteItem(const MediaCacheItem &item) = 0;

signals:
    /// So many more bytes of the item have arrived.
    void reportProgress(const IMediaItemCache::Item &item, qint64 bytes);
    /// The item's whole file is there.
    void reportCompletion(const IMediaItemCache::Item &item);
    /// The download starts over: the bytes reported so far are void.
    void reportRetry(const IMediaItemCache::Item &item);
    /// The download has failed for good.
    void reportError(const IMediaItemCache::Item &item, const QString &text);
};
