#include "MediaUrlLoader.h"

#include "GetText.h"
#include "HttpCall.h"
#include "IScreenServices.h"
#include "Log4Flex.h"
#include "MediaCacheContainer.h"
#include "MediaCacheItem.h"
#include "RequestQueue.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusData.h"
#include "VarnApplication.h"
#include "WhileHere.h"

using namespace Qt::StringLiterals;

namespace {

constexpr int Attempts = 3;
constexpr std::chrono::seconds TimeLimit{30};

} // namespace

MediaUrlLoader::MediaUrlLoader(RequestQueue &queue) : QObject(&queue), m_queue(queue) {}

void MediaUrlLoader::loadURL(qint64 mediaItemLanguageId, const QObject *context, Callback callback)
{
    const bool wasLoading = m_call;
    cancel();
    resolve(std::make_shared<Resolution>(
        Resolution{mediaItemLanguageId, context, whileHere(std::move(callback))}));
    if (wasLoading)
        m_queue.endLoading();
}

void MediaUrlLoader::cancel()
{
    m_pending = nullptr;
    delete m_call;
}

void MediaUrlLoader::resolve(const Pending &pending)
{
    m_pending = pending;
    const qint64 id = pending->mediaItemLanguageId;
    if (const QUrl file = MediaCacheContainer::current().getItemUrl(id); !file.isEmpty())
        return finish(file);
    // An item without a file in the chosen quality is there as a stream only.
    if (!MediaCacheContainer::current().getItem(id) ||
        SessionData::settings().localUseStreamingQuestionVideo())
        return loadStreamingURL();
    download(pending);
}

void MediaUrlLoader::download(const Pending &pending)
{
    const qint64 id = pending->mediaItemLanguageId;
    const MediaCacheContainer::Item item = MediaCacheContainer::current().getItem(id);
    if (StatusData::instance().offlineMode())
        return fail(u"Error.OfflineModeVideo"_s);
    if (!MediaCacheContainer::hasSpaceFor(item->size()))
        return fail(u"MediaItemCache.SpaceAvailableError"_s);
    IScreenServices::instance().downloadMedia(
        {item}, [this, pending, id](IScreenServices::Download outcome, const QString &error) {
            if (pending != m_pending)
                return;
            if (outcome == IScreenServices::Download::Failed)
                askHowToGoOn(pending, error);
            else
                finish(outcome == IScreenServices::Download::Complete
                           ? MediaCacheContainer::current().getItemUrl(id)
                           : QUrl());
        });
}

void MediaUrlLoader::askHowToGoOn(const Pending &pending, const QString &error)
{
    IScreenServices::instance().showMessage({
        .message = getText(u"MediaItemCache.DownloadErrorWithQuestion"_s) + u"\r\n\r\n"_s + error,
        .icon = MessageRequest::Icon::Error,
        .yesLabel = getText(u"MessageBox.Retry"_s),
        .noLabel = getText(u"MessageBox.ActivateStreaming"_s),
        .yes =
            [this, pending] {
                if (pending == m_pending)
                    resolve(pending);
            },
        .no =
            [this, pending] {
                SessionData::settings().setLocalUseStreamingQuestionVideo(true);
                if (pending == m_pending)
                    loadStreamingURL();
            },
    });
}

void MediaUrlLoader::loadStreamingURL()
{
    if (StatusData::instance().offlineMode())
        return fail(u"Error.OfflineModeVideo"_s);
    m_queue.beginLoading();
    request(QUrl(u"%1&mediaItemLanguageId=%2&assetType=%3"_s.arg(
                SessionData::settings().urlAzureStreaming(), QString::number(m_pending->mediaItemLanguageId),
                VarnApplication::instance().videoAssetType())),
            Attempts);
}

void MediaUrlLoader::request(const QUrl &address, int attempts)
{
    HttpCall *call = HttpCall::get(address, TimeLimit, this);
    m_call = call;
    connect(call, &HttpCall::finished, this, [this, call, address, attempts] {
        m_call = nullptr;
        if (!call->succeeded()) {
            if (Log4Flex::isDebugLogEnabled)
                Log4Flex::debug(call->error());
            if (attempts > 1)
                return request(address, attempts - 1);
        }
        const Pending pending = m_pending;
        m_queue.endLoading();
        // The monitor may have started something else.
        if (pending != m_pending)
            return;
        if (!call->succeeded())
            return fail(u"Error.VideoNotFoundOrPlaybackError"_s);
        // The service sends the address as it reads, not as it travels.
        finish(QUrl::fromEncoded(
            QUrl::toPercentEncoding(QString::fromUtf8(call->body()).trimmed(), ";/?:@&=+$,#!*'()")));
    });
}

void MediaUrlLoader::finish(const QUrl &address)
{
    const Pending pending = std::exchange(m_pending, nullptr);
    if (!address.isEmpty() && pending->context)
        pending->callback(address);
}

void MediaUrlLoader::fail(const QString &textKey)
{
    m_pending = nullptr;
    showError(getText(textKey));
}

#include "moc_MediaUrlLoader.cpp"
