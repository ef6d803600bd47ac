#pragma once

#include "IImageCache.h"

#include <QSet>
#include <QUrl>

/// Holds and downloads what a test says.
class TestImageCache : public IImageCache
{
public:
    bool isImageCached(const QString &filename, const QString &imageType) const override
    {
        return stored.contains(imageType + u'/' + filename);
    }
    QUrl getImagePath(const QString &filename, const QString &imageType) const override
    {
        return QUrl(QStringLiteral("file:///") + imageType + u'/' + filename);
    }
    void cacheImage(const QString &filename, const QString &imageType, int) override
    {
        queue.append({filename, imageType});
        requested.append(filename.section(u'.', 0, 0).toInt());
    }
    bool hasQueuedItem(int) const override { return !queue.isEmpty(); }
    void reprioritizeQueuedItems(const QString &, int) override {}

    /// Ends the download that was asked for first.
    void finishNext(bool success = true)
    {
        const auto [filename, imageType] = queue.takeFirst();
        if (success)
            stored.insert(imageType + u'/' + filename);
        emit imageCached(filename, imageType);
    }

    QSet<QString> stored;
    QList<std::pair<QString, QString>> queue;
    QList<int> requested;
};
