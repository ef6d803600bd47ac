#include "AirMediaCache.h"

#include "Enum.h"
#include "FileDownload.h"
#include "FileUtil.h"
#include "MediaCacheItem.h"
#include "StudentTime.h"

#include <QFileInfo>

using namespace Qt::StringLiterals;

namespace {

constexpr int AttemptsPerHost = 3;

QStringList folderNames(const MediaCacheItem &item)
{
    const bool professional = item.productId() == Enum::PRODUCT_BGQ || item.productId() == Enum::PRODUCT_BKF;
    return {professional ? u"NVmediaItems"_s : u"mediaItems"_s, QString::number(item.mediaItemLanguageId())};
}

QString storedFolder(const MediaCacheItem &item)
{
    return FileUtil::join(FileUtil::applicationStorageDirectory(), folderNames(item));
}

QString storedFile(const MediaCacheItem &item)
{
    return FileUtil::join(storedFolder(item), {item.hash() + item.extension()});
}

bool isWhole(const QString &path, const MediaCacheItem &item)
{
    const QFileInfo file(path);
    return file.isFile() && file.size() == item.size();
}

} // namespace

AirMediaCache::AirMediaCache(QObject *parent) : IMediaItemCache(parent)
{
    // The pop-up that could stop them goes with the student.
    connect(&StudentTime::instance(), &StudentTime::ended, this, &AirMediaCache::cancelAllDownloads);
}

AirMediaCache::~AirMediaCache() = default;

QString AirMediaCache::getFile(const MediaCacheItem &item)
{
    const QString shipped = FileUtil::join(FileUtil::applicationDirectory(),
                                           folderNames(item) + QStringList{item.hash() + item.extension()});
    return isWhole(shipped, item) ? shipped : storedFile(item);
}

qint64 AirMediaCache::spaceAvailable() const
{
    return FileUtil::spaceAvailable();
}

QUrl AirMediaCache::getPath(const MediaCacheItem &item) const
{
    const QString path = getFile(item);
    return isWhole(path, item) ? QUrl::fromLocalFile(path) : QUrl();
}

void AirMediaCache::downloadItem(const Item &item)
{
    const QString folder = storedFolder(*item);
    const auto running = m_downloads.find(folder);
    if (running != m_downloads.end()) {
        Download &download = running->second;
        if (download.items.first()->hash() == item->hash()) {
            if (!download.items.contains(item))
                download.items.append(item);
            emit reportProgress(item, download.received);
            return;
        }
        finish(folder, u"Another quality was chosen."_s);
    }

    // The file of another quality gives way.
    FileUtil::remove(folder);
    QStringList addresses(AttemptsPerHost, item->url());
    if (item->hasAlternateUrl())
        addresses += QStringList(AttemptsPerHost, item->alternateUrl());
    auto file =
        std::make_unique<FileDownload>(m_network, addresses, storedFile(*item), item->size(), nullptr);
    connect(file.get(), &FileDownload::progress, this, [this, folder](qint64 bytes) {
        Download &download = m_downloads.at(folder);
        download.received += bytes;
        for (const Item &waiting : QList(download.items))
            emit reportProgress(waiting, bytes);
    });
    connect(file.get(), &FileDownload::retry, this, [this, folder] {
        Download &download = m_downloads.at(folder);
        download.received = 0;
        for (const Item &waiting : QList(download.items))
            emit reportRetry(waiting);
    });
    connect(file.get(), &FileDownload::finished, this,
            [this, folder](const QString &, const QString &advice) { finish(folder, advice); });
    m_downloads[folder] = {{item}, 0, std::move(file)};
}

void AirMediaCache::cancelAllDownloads()
{
    m_downloads.clear();
}

bool AirMediaCache::deleteItem(const MediaCacheItem &item)
{
    const QString path = storedFile(item);
    return QFileInfo::exists(path) && FileUtil::remove(path);
}

void AirMediaCache::finish(const QString &folder, const QString &error)
{
    // Taken off the list first: whoever hears of it may start the next download, or stop all.
    const auto over = m_downloads.extract(folder);
    for (const Item &item : over.mapped().items) {
        if (error.isEmpty())
            emit reportCompletion(item);
        else
            emit reportError(item, error);
    }
}

#include "moc_AirMediaCache.cpp"
