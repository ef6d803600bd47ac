#pragma once

#include "IScreenServices.h"
#include "MediaCacheItem.h"

#include <QStringList>

/// A screen that remembers what it was asked for, while it exists.
class RecordingScreen : public IScreenServices
{
public:
    RecordingScreen() { install(this); }
    ~RecordingScreen() override { install(nullptr); }

    void showMessage(const MessageRequest &request) override { messages.append(request); }
    void openAddress(const QUrl &address) override { addresses.append(address); }
    void showLoading(bool refuelling) override
    {
        loading = refuelling ? Loading::Refuelling : Loading::Shown;
    }
    void hideLoading(bool) override { loading = Loading::Hidden; }
    bool showQuestionNotFound() override { return isSearchOpen; }
    void showExamModelSelection() override { isChoosingExamModel = true; }
    bool isClosing() const override { return closing; }
    void finishExit() override { hasExited = true; }

    void downloadMedia(const QList<std::shared_ptr<MediaCacheItem>> &items,
                       const std::function<void(Download, const QString &)> &result) override
    {
        for (const auto &item : items)
            downloads.append(item->mediaItemLanguageId());
        endDownload = result;
    }
    void showImageCacheStatus(const QString &text) override { imageCacheStatus = text; }
    void askForDate(const QString &, const QString &, const QString &,
                    const std::function<void(const QDateTime &)> &answer) override
    {
        answerDate = answer;
    }
    void showDocumentImage(const QUrl &picture) override { documentImages.append(picture); }

    enum class Loading { Hidden, Shown, Refuelling };

    QList<MessageRequest> messages;
    QList<QUrl> addresses;
    Loading loading = Loading::Hidden;
    bool isSearchOpen = false;
    bool isChoosingExamModel = false;
    bool closing = false;
    bool hasExited = false;
    /// Media ids, and how the last download ends.
    QList<qint64> downloads;
    std::function<void(Download outcome, const QString &error)> endDownload;
    QString imageCacheStatus;
    std::function<void(const QDateTime &date)> answerDate;
    QList<QUrl> documentImages;
};
