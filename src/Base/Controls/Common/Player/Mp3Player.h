#pragma once

#include <QTimer>
#include <QUrl>

#include <memory>

#include "PlayerBase.h"

/// Plays a recording. It has no list of its own: whoever places it hears of the buttons and of the end, and
/// gives it the next one.
class Mp3Player : public PlayerBase
{
    Q_OBJECT
    Q_PROPERTY(QUrl source READ source WRITE setSource NOTIFY sourceChanged)
    OBSERVABLE(bool, autoPlay, AutoPlay, false, if (m_autoPlay && !m_source.isEmpty()) play())
    /// What the list says, in seconds. It counts until more than that has loaded.
    Q_PROPERTY(double duration READ duration WRITE setDuration NOTIFY durationChanged)
    QML_ELEMENT

public:
    explicit Mp3Player(QQuickItem *parent = nullptr);
    ~Mp3Player() override;

    QUrl source() const { return m_source; }
    /// Loads the recording, even if it is the same once more.
    void setSource(const QUrl &source);

    double duration() const override;
    void setDuration(double duration);

    void play();
    void pause();
    void rewind() { seek(0); }
    void togglePause() override;
    void seek(double seconds) override;

signals:
    void sourceChanged();
    void durationChanged();
    /// The buttons beside the play button.
    void previous();
    void next();
    /// The student wants to hear something, and there is no recording yet.
    void playWanted();
    /// The recording has been played to its end.
    void finished();
    /// The recording cannot be loaded or played.
    void failed();

protected:
    IVideoDisplay *display() const override;
    void partAdded(const SkinPartBase &part) override;
    void leaveScreen() override;
    void onScrub(bool dragged) override;
    void onScrubChange() override { seek(scrubBar->value()); }

    SkinPart<TouchButton> prevButton{this, "prevButton"};
    SkinPart<TouchButton> nextButton{this, "nextButton"};

private:
    void onStateChange();

    /// A loudspeaker of its own: the film on the app's display is another matter.
    std::unique_ptr<IVideoDisplay> m_sound;
    QUrl m_source;
    double m_duration = qQNaN();
    QTimer m_timer;
    bool m_wasPlayingBeforeSeeking = false;
};
