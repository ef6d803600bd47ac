#pragma once

#include "IVideoDisplay.h"

#include <QPointer>

class QMediaPlayer;
class QVideoFrame;

/// Plays films and recordings with the system's media framework, which is loaded with the first of them.
/// Pictures are drawn smoothly, as the output does by itself.
class SmoothVideoDisplay : public IVideoDisplay
{
    Q_OBJECT

public:
    ~SmoothVideoDisplay() override;

    void setBufferTime(double seconds) override { m_bufferTime = seconds; }
    void setAutoRewind(bool rewind) override { m_autoRewind = rewind; }
    /// The framework knows the adaptive streams.
    void loadPlugin(const QString &, std::function<void(bool success)> done) override { done(true); }

    QObject *output() const override { return m_output; }
    void setOutput(QObject *output) override;

    void setSource(const QUrl &address) override;
    QUrl source() const override;
    State state() const override { return m_state; }
    bool isPlaying() const override;
    void play() override;
    void pause() override;
    void seek(double seconds) override;
    double position() const override;
    double duration() const override;
    QSizeF videoSize() const override;
    double bufferLength() const override;
    void setVolume(double volume) override;

private:
    void createPlayer();
    void updateState();
    bool goOnAfterJump();
    void showPicture(const QVideoFrame &picture);

    QMediaPlayer *m_player = nullptr;
    QPointer<QObject> m_output;
    State m_state = State::Uninitialized;
    double m_bufferTime = 0;
    double m_volume = 1;
    bool m_autoRewind = false;
    bool m_isPaused = false;
    /// The end of the film may still be told, though it has gone back.
    bool m_hasJumped = false;
    /// The address is neither in the web nor one of the app's files.
    bool m_isRefused = false;
};
