/*
 * Stands in for the application's screen and keeps what the program asks of it, so that a test can
 * look it up. Requests end up in public lists and flags, and questions to the user are answered
 * from fields that the test sets beforehand. Where the program passes a callback, it is stored,
 * and the test calls it when the user's reaction or the end of a download is due.
 */
#pragma once

#include "IScreenServices.h"
#include "MediaCacheItem.h"

#include <QStringList>

/// A screen that remembers what it was asked for, while it exists.
class RecordingScreen : public IScreenServices
{
public:
    RecordingScreen()
    {
        // An answer may bring the next message while it runs, and must not be moved by it.
        messages.reserve(100);
        install(this);
    }
    // Leaves no screen installed, whichever was there before, so the lifetimes of two of these
    // objects must not overlap.
    ~RecordingScreen() override { install(nullptr); }

    void showMessage(const MessageRequest &request) override { messages.append(request); }
    bool showPopUp(const QString &element, const QVariantMap &properties) override
    {
        popUps.append({element, properties});
        return true;
    }
    // Empties the list, so popUps holds what is open now and not all that was ever shown.
    void closePopUps() override { popUps.clear(); }
    void openAddress(const QUrl &address) override { addresses.append(address); }
    void showLoading(LoadingOptions options) override
    {
        // Calls are counted, because several holders can overlap: after two calls to showLoading,
        // the first hideLoading leaves the indicator on and the second hides it. The latest call
        // decides which kind is shown.
        ++m_loadingHolders;
        loading = options.isRefuelling ? Loading::Refuelling : Loading::Shown;
    }
    void hideLoading(LoadingEnd) override
    {
        // A surplus hideLoading stops at 0; a negative count would let a later showLoading be
        // cancelled out too early.
        m_loadingHolders = std::max(0, m_loadingHolders - 1);
        if (m_loadingHolders == 0)
            loading = Loading::Hidden;
    }
    bool showQuestionNotFound() override { return isSearchOpen; }
    void showExamModelSelection() override { isChoosingExamModel = true; }
    void exit(bool logOff) override { exits.append(logOff); }
    bool isClosing() const override { return closing; }
    void finishExit() override { hasExited = true; }

    void downloadMedia(const QList<std::shared_ptr<MediaCacheItem>> &items,
                       const std::function<void(Download, const QString &)> &result) override
    {
        for (const auto &item : items)
            downloads.append(item->mediaItemLanguageId());
        // The ids of all downloads add up, but a new download replaces the callback of the one
        // before.
        endDownload = result;
    }
    bool showRateBox(const std::function<void()> &answered) override
    {
        // Stored even when the return value says that no rating is due.
        endRating = answered;
        return isRatingDue;
    }
    void showImageCacheStatus(const QString &text, const std::function<void()> &giveUp) override
    {
        imageCacheStatus = text;
        giveUpImages = giveUp;
    }
    void askForDate(const QString &, const QString &, const QString &,
                    const std::function<void(const QDateTime &)> &answer) override
    {
        answerDate = answer;
    }
    void showDocumentImage(const QUrl &picture) override { documentImages.append(picture); }

    /// What the messages say that tell of an error.
    QStringList errors() const
    {
        QStringList texts;
        for (const MessageRequest &message : messages) {
            if (message.icon == MessageRequest::Icon::Error)
                texts.append(message.message);
        }
        return texts;
    }

    enum class Loading { Hidden, Shown, Refuelling };

    QList<MessageRequest> messages;
    QList<std::pair<QString, QVariantMap>> popUps;
    QList<QUrl> addresses;
    /// Each with the question whether to log off.
    QList<bool> exits;
    Loading loading = Loading::Hidden;
    bool isSearchOpen = false;
    bool isChoosingExamModel = false;
    bool closing = false;
    bool hasExited = false;
    bool isRatingDue = false;
    std::function<void()> endRating;
    /// Media ids, and how the last download ends.
    QList<qint64> downloads;
    // Empty until downloadMedia has run; calling it before then throws std::bad_function_call.
    std::function<void(Download outcome, const QString &error)> endDownload;
    QString imageCacheStatus;
    std::function<void()> giveUpImages;
    std::function<void(const QDateTime &date)> answerDate;
    QList<QUrl> documentImages;

private:
    int m_loadingHolders = 0;
};
