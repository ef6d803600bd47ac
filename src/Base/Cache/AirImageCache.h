#pragma once

#include <QNetworkAccessManager>

#include <optional>

#include "IImageCache.h"

/// Keeps the service's pictures in application storage and downloads them one at a time.
class AirImageCache : public IImageCache
{
    Q_OBJECT

public:
    using IImageCache::IImageCache;

    bool isImageCached(const QString &filename, const QString &imageType) const override;
    QUrl getImagePath(const QString &filename, const QString &imageType) const override;
    void cacheImage(const QString &filename, const QString &imageType, int priority) override;
    bool hasQueuedItem(int priority) const override;
    void reprioritizeQueuedItems(const QString &imageType, int priority) override;

private:
    struct Entry
    {
        QString filename;
        QString imageType;
        int priority;
    };

    void downloadNext();
    void finishEntry();

    QNetworkAccessManager m_network;
    QList<Entry> m_queue;
    std::optional<Entry> m_current;
};
