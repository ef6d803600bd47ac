#pragma once

#include <QObject>
#include <QUrl>

/// The pictures on the device, and the queue that downloads missing ones, the most urgent first.
class IImageCache : public QObject
{
    Q_OBJECT

public:
    using QObject::QObject;

    virtual bool isImageCached(const QString &filename, const QString &imageType) const = 0;

    /// The picture's local address, whether or not it is there; empty for a name that leaves its folder.
    virtual QUrl getImagePath(const QString &filename, const QString &imageType) const = 0;

    /// Queues a download. Throws std::logic_error for a picture that is cached already.
    virtual void cacheImage(const QString &filename, const QString &imageType, int priority) = 0;

    /// True when a waiting download, not the running one, has exactly this priority.
    virtual bool hasQueuedItem(int priority) const = 0;
    virtual void reprioritizeQueuedItems(const QString &imageType, int priority) = 0;

signals:
    /// A download is over. Whether the picture has arrived is to be asked with isImageCached().
    void imageCached(const QString &filename, const QString &imageType);
};
