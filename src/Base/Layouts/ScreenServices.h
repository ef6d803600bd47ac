#pragma once

#include "IScreenServices.h"

#include <QPointer>

class ImageCacheStatusPopUpElement;
class PopUpStack;

/// Carries out what the layers without a window ask of the screen, for as long as it exists.
class ScreenServices : public IScreenServices
{
public:
    explicit ScreenServices(PopUpStack &popUps);
    ~ScreenServices() override;

    void showMessage(const MessageRequest &request) override;
    bool showPopUp(const QString &element, const QVariantMap &properties) override;
    void playVideoMenu(const std::shared_ptr<VideoMenuElement> &element,
                       const std::function<void()> &closed) override;
    void playQuestionVideo(qint64 mediaItemLanguageId, const QString &title,
                           const std::function<void()> &started) override;
    bool isPopUpVisible() const override;
    void closePopUps() override;
    void checkPicture(const QByteArray &picture, QObject *context,
                      const std::function<void(const QByteArray &harmless)> &use) override;
    /// Addresses come from the service too: nothing but web pages, mail addresses and phone numbers opens.
    void openAddress(const QUrl &address) override;
    void showLoading(LoadingOptions options = {}) override;
    void hideLoading(LoadingEnd end = {}) override;
    static bool isLoadingShown();
    void downloadMedia(const QList<std::shared_ptr<MediaCacheItem>> &items,
                       const std::function<void(Download outcome, const QString &error)> &result) override;
    void showImageCacheStatus(const QString &text, const std::function<void()> &giveUp) override;
    bool showQuestionNotFound() override;

    // These open the pop-up with a property for each argument, the last one `answer`.
    void askForDate(const QString &title, const QString &text, const QString &closeLabel,
                    const std::function<void(const QDateTime &date)> &answer) override;
    void askForExamDate(const QString &title, const QDateTime &preset, const QString &classKey,
                        const std::function<void(const QDateTime &date)> &answer) override;
    void
    askForTripTime(const QString &title, double minutes, const QDateTime &examDate, bool mayChooseExamDate,
                   const std::function<void(double minutes, const QDateTime &examDate)> &answer) override;
    void showDocumentImage(const QUrl &picture) override;
    void showExamModelSelection() override;

    void exit(bool logOff) override;
    bool isClosing() const override;
    void finishExit() override;
    bool showRateBox(const std::function<void()> &answered) override;
    void advancePreloader(Progress progress) override;
    void completePreloader() override;

private:
    PopUpStack &m_popUps;
    QPointer<ImageCacheStatusPopUpElement> m_imageCacheStatus;
};
