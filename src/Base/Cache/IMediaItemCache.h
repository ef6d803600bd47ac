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
    using QObject::QObject;

    /// Free bytes for media files.
    virtual double spaceAvailable() const = 0;

    /// The local address of the item's file; empty unless the whole file is there.
    virtual QUrl getPath(const MediaCacheItem &item) const = 0;

    /// Downloads the item's file; joins the download that already runs for it.
    virtual void downloadItem(const std::shared_ptr<MediaCacheItem> &item) = 0;

    /// Stops every download. None of them reports any more.
    virtual void cancelAllDownloads() = 0;

    /// True when a file was there and is deleted.
    virtual bool deleteItem(const MediaCacheItem &item) = 0;

signals:
    /// So many more bytes of the item have arrived.
    void progress(const std::shared_ptr<MediaCacheItem> &item, qint64 bytes);
    /// The item's file is complete; the bytes are those of the last step.
    void completion(const std::shared_ptr<MediaCacheItem> &item, qint64 bytes);
    /// The download starts over: the bytes reported so far are void.
    void retry(const std::shared_ptr<MediaCacheItem> &item);
    /// The download has failed for good.
    void error(const std::shared_ptr<MediaCacheItem> &item, const QString &text);
};
