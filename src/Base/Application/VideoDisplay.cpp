#include "VideoDisplay.h"

#include <QAudioOutput>
#include <QMediaPlayer>

VideoDisplay::VideoDisplay() = default;
VideoDisplay::~VideoDisplay() = default;

QMediaPlayer &VideoDisplay::player()
{
    if (!m_player) {
        m_player = std::make_unique<QMediaPlayer>();
        m_player->setAudioOutput(new QAudioOutput(m_player.get()));
        QObject::connect(m_player.get(), &QMediaPlayer::mediaStatusChanged, m_player.get(),
                         [this](QMediaPlayer::MediaStatus status) {
                             if (status == QMediaPlayer::EndOfMedia && m_autoRewind)
                                 m_player->setPosition(0);
                         });
    }
    return *m_player;
}
