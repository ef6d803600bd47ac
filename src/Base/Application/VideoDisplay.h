#pragma once

#include "IVideoDisplay.h"

#include <memory>

class QMediaPlayer;

/// The film that plays, with the system's media framework, which is loaded with the first of them.
class VideoDisplay : public IVideoDisplay
{
public:
    VideoDisplay();
    ~VideoDisplay() override;

    /// Whoever shows a film gives it a surface and an address.
    QMediaPlayer &player();

    /// The framework decides by itself how much it loads ahead.
    void setBufferTime(double) override {}
    void setAutoRewind(bool rewind) override { m_autoRewind = rewind; }
    /// The framework knows the adaptive streams.
    void loadPlugin(const QString &, std::function<void(bool success)> done) override { done(true); }

private:
    std::unique_ptr<QMediaPlayer> m_player;
    bool m_autoRewind = false;
};
