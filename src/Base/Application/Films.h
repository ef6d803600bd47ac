#pragma once

#include <QObject>
#include <QUrl>

#include <functional>
#include <memory>
#include <optional>

class Interactive360Video;
class VideoMenuElement;

/// The films of the app. They open in a pop-up once their address is known.
class Films : public QObject
{
    Q_OBJECT

public:
    struct Video
    {
        QString title;
        bool allowControlBar = true;
        bool allowClose = true;
        std::optional<qint64> questionId;
        int level = 2;
    };
    void playVideo(qint64 mediaItemLanguageId, const Video &video);
    /// The callback runs once the student really sees the film: a start that fails does not count.
    void playQuestionVideo(qint64 mediaItemLanguageId, const QString &title, bool allowClose,
                           const std::function<void()> &started);
    /// False when it cannot be shown.
    static bool playExternalVideo(const QUrl &address, const QString &title,
                                  const std::function<void()> &whenClosed = {});
    /// The film of the open practical package, which goes on as the student chooses. The callback runs once,
    /// when it closes.
    void playVideoMenu(const std::shared_ptr<VideoMenuElement> &element, const std::function<void()> &closed);
    /// Shows a new student round, unless the context is gone by then. The callback runs once the film is on
    /// the screen.
    static void playIntroVideo(const QObject *context, const std::function<void()> &shown);

    /// For devices with a player for videos to look round in. This one has none, so nothing happens.
    static void startVRVideo(const std::shared_ptr<Interactive360Video> &video) { Q_UNUSED(video) }
};
