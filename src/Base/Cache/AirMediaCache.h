#pragma once

#include <QNetworkAccessManager>

#include <map>

#include "IMediaItemCache.h"

class FileDownload;

/// Keeps the media files in application storage, one for each item: the encoding that was loaded last.
class AirMediaCache : public IMediaItemCache
{
    Q_OBJECT

public:
    explicit AirMediaCache(QObject *parent = nullptr);
    ~AirMediaCache() override;

    /// The item's file: the one that ships with the app if it is whole, else the one in application storage,
    /// which need not exist. Null when the catalogue gives it no name.
    static QString getFile(const MediaCacheItem &item);

    qint64 spaceAvailable() const override;
    QUrl getPath(const MediaCacheItem &item) const override;
    void downloadItem(const Item &item) override;
    void cancelAllDownloads() override;
    bool deleteItem(const MediaCacheItem &item) override;

private:
    /// Several callers may wait for one download, each with an item of its own.
    struct Download
    {
        QList<Item> items;
        qint64 received = 0;
        std::unique_ptr<FileDownload> file;
    };
    void finish(const QString &folder, const QString &error);

    QNetworkAccessManager m_network;
    /// By the folder of the item, which all of its encodings share.
    std::map<QString, Download> m_downloads;
};
