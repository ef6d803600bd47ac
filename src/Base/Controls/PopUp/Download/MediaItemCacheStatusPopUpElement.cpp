#include "MediaItemCacheStatusPopUpElement.h"

#include "Enum.h"
#include "FrameClock.h"
#include "GetText.h"
#include "MediaCacheContainer.h"
#include "MediaCacheItem.h"
#include "SessionData.h"
#include "StringUtil.h"

#include <numeric>

using namespace Qt::StringLiterals;

namespace {

using Items = QList<MediaItemCacheStatusPopUpElement::Item>;

// Another file starts while no more than this is in flight.
constexpr qint64 MAX_PROCESSING_SIZE = 3 * StringUtil::MB;
constexpr int MAX_PROCESSING_COUNT = 10;

qint64 sizeOf(const Items &items)
{
    return std::accumulate(items.begin(), items.end(), qint64(0),
                           [](qint64 sum, const auto &item) { return sum + item->size(); });
}

qint64 downloadedBytesOf(const Items &items)
{
    return std::accumulate(items.begin(), items.end(), qint64(0),
                           [](qint64 sum, const auto &item) { return sum + item->downloadedBytes; });
}

double percentageOf(qint64 done, qint64 total)
{
    return total > 0 ? qMin(100.0, 100.0 * double(done) / double(total)) : 100;
}

void show(QQuickItem *part, const char *property, const QVariant &value)
{
    if (part)
        part->setProperty(property, value);
}

} // namespace

MediaItemCacheStatusPopUpElement::MediaItemCacheStatusPopUpElement(const QList<Item> &items)
    : m_downloadList(items)
{
    using Catalogue = MediaCacheContainer;
    using PopUp = MediaItemCacheStatusPopUpElement;
    for (const int product : {Enum::PRODUCT_TARNWICK, Enum::PRODUCT_BGQ}) {
        const Catalogue *catalogue = &SessionData::getMediaCacheByProductId(product);
        connect(catalogue, &Catalogue::reportProgress, this, &PopUp::onProgress);
        connect(catalogue, &Catalogue::reportCompletion, this, &PopUp::onCompletion);
        connect(catalogue, &Catalogue::reportRetry, this, &PopUp::onRetry);
        connect(catalogue, &Catalogue::reportError, this, &PopUp::onError);
    }
}

QString MediaItemCacheStatusPopUpElement::currentSkinState() const
{
    return m_downloadList.size() > 1 ? u"multiple"_s : u"single"_s;
}

void MediaItemCacheStatusPopUpElement::partAdded(const SkinPartBase &part)
{
    AlertPopUpElement::partAdded(part);
    onClick(part, btnCancel, &MediaItemCacheStatusPopUpElement::onCancelClick);
    showProgress();
}

void MediaItemCacheStatusPopUpElement::enterScreen()
{
    AlertPopUpElement::enterScreen();
    // It enters again when the layout changes, with its downloads running.
    if (m_startedCount == 0)
        FrameClock::instance().callLater(this, [this] { downloadNextItems(); });
}

void MediaItemCacheStatusPopUpElement::downloadNextItems()
{
    while (!m_hasEnded && m_processingList.size() <= MAX_PROCESSING_COUNT &&
           sizeOf(m_processingList) <= MAX_PROCESSING_SIZE) {
        if (m_startedCount == m_downloadList.size()) {
            if (m_processingList.isEmpty()) {
                end();
                emit complete();
            }
            return;
        }
        const Item item = m_downloadList[m_startedCount++];
        m_processingList.append(item);
        SessionData::getMediaCacheByProductId(item->productId()).downloadItem(item);
        showProgressLater();
    }
}

void MediaItemCacheStatusPopUpElement::onProgress(const Item &item, qint64 bytes)
{
    // Others may download as well.
    if (!m_processingList.contains(item))
        return;
    item->downloadedBytes += bytes;
    showProgressLater();
}

void MediaItemCacheStatusPopUpElement::onCompletion(const Item &item)
{
    if (!m_processingList.removeOne(item))
        return;
    showProgressLater();
    downloadNextItems();
}

void MediaItemCacheStatusPopUpElement::onRetry(const Item &item)
{
    if (!m_processingList.contains(item))
        return;
    item->downloadedBytes = 0;
    showProgressLater();
}

void MediaItemCacheStatusPopUpElement::onError(const Item &item, const QString &text)
{
    if (!m_processingList.contains(item))
        return;
    cancelDownloads();
    end();
    emit error(text);
}

void MediaItemCacheStatusPopUpElement::onCancelClick()
{
    // The window stays for a moment after the end.
    if (m_hasEnded)
        return;
    cancelDownloads();
    end();
    emit cancel();
}

/// Closes first: whoever hears of the end may open the next pop-up.
void MediaItemCacheStatusPopUpElement::end()
{
    m_hasEnded = true;
    closePopUp();
}

void MediaItemCacheStatusPopUpElement::cancelDownloads()
{
    MediaCacheContainer::cache().cancelAllDownloads();
    // Their files are gone.
    for (const Item &item : std::exchange(m_processingList, {}))
        item->downloadedBytes = 0;
}

/// Many files report in one frame.
void MediaItemCacheStatusPopUpElement::showProgressLater()
{
    if (std::exchange(m_showsProgressLater, true))
        return;
    FrameClock::instance().callLater(this, [this] {
        m_showsProgressLater = false;
        showProgress();
    });
}

void MediaItemCacheStatusPopUpElement::showProgress()
{
    if (!m_processingList.isEmpty()) {
        const qint64 done = m_processingList.first()->downloadedBytes;
        const qint64 size = m_processingList.first()->size();
        show(filePercentage, "correctPercentage", percentageOf(done, size));
        show(lblFileTitle, "text", getText(u"MediaItemCache.FileProgress"_s));
        show(lblFileStatus, "text", StringUtil::formatDownloadProgress(done, size, 1));
    }
    const qint64 done = downloadedBytesOf(m_downloadList);
    const qint64 size = sizeOf(m_downloadList);
    const double percentage = percentageOf(done, size);
    show(totalPercentage, "correctPercentage", percentage);
    show(lblTotalTitle, "text", getText(u"MediaItemCache.TotalProgress"_s, QString::number(int(percentage))));
    show(lblTotalStatus, "text", StringUtil::formatDownloadProgress(done, size, 1));
}

#include "moc_MediaItemCacheStatusPopUpElement.cpp"
