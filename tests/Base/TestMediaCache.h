#pragma once

#include "IMediaItemCache.h"
#include "MediaCacheContainer.h"
#include "MediaCacheItem.h"
#include "SessionData.h"
#include "Student.h"
#include "TestXml.h"

#include <QSet>

/// A store of media files that holds what a test says.
class TestMediaCache : public IMediaItemCache
{
public:
    TestMediaCache() { MediaCacheContainer::initialize(this); }

    /// Loads a catalogue with items of these sizes, by id, for a student who may use them.
    static void setCatalogue(const QMap<int, qint64> &items, int productId)
    {
        SessionData::student().loadFromXML(TestXml(R"(<StudentData AccountId="42" LicenseClasses="8"/>)"));
        QByteArray files;
        for (const auto &[id, size] : items.asKeyValueRange())
            files += "<I licenseClasses='8' hash='h' url='http://127.0.0.1:9/1.mp4' mediaItemLanguageId='" +
                     QByteArray::number(id) + "' size='" + QByteArray::number(size) + "'/>";
        SessionData::getMediaCacheByProductId(productId).loadFromXML(
            TestXml("<L><G type='t' quality='q'>" + files + "</G></L>"));
    }

    static QUrl pathOf(qint64 id) { return QUrl(QStringLiteral("file:///media/%1").arg(id)); }

    qint64 spaceAvailable() const override { return space; }
    QUrl getPath(const MediaCacheItem &item) const override
    {
        return stored.contains(item.mediaItemLanguageId()) ? pathOf(item.mediaItemLanguageId()) : QUrl();
    }
    void downloadItem(const Item &) override {}
    void cancelAllDownloads() override {}
    bool deleteItem(const MediaCacheItem &item) override { return stored.remove(item.mediaItemLanguageId()); }

    QSet<qint64> stored;
    qint64 space = 100'000'000;
};
