#include "SoundOutput.h"

#include <QAudioOutput>
#include <QMediaPlayer>

std::unique_ptr<QObject> SoundOutput::load(const QUrl &address, std::function<void(bool success)> done)
{
    auto player = std::make_unique<QMediaPlayer>();
    // Each tells of its outcome once.
    const auto answer = [player = player.get(), done = std::move(done)](bool success) {
        player->disconnect();
        done(success);
    };
    QObject::connect(
        player.get(), &QMediaPlayer::mediaStatusChanged, player.get(),
        [answer](QMediaPlayer::MediaStatus status) {
            if (status == QMediaPlayer::LoadedMedia || status == QMediaPlayer::BufferedMedia)
                answer(true);
            else if (status == QMediaPlayer::InvalidMedia)
                answer(false);
        },
        Qt::QueuedConnection);
    player->setSource(address);
    return player;
}

std::unique_ptr<QObject> SoundOutput::play(const QUrl &address, double volume, std::function<void()> finished)
{
    auto player = std::make_unique<QMediaPlayer>();
    auto *output = new QAudioOutput(player.get());
    output->setVolume(float(volume));
    player->setAudioOutput(output);
    QObject::connect(
        player.get(), &QMediaPlayer::mediaStatusChanged, player.get(),
        [player = player.get(), finished = std::move(finished)](QMediaPlayer::MediaStatus status) {
            // A sound that cannot be played is over, too.
            if (status == QMediaPlayer::EndOfMedia || status == QMediaPlayer::InvalidMedia) {
                player->disconnect();
                finished();
            }
        },
        Qt::QueuedConnection);
    player->setSource(address);
    player->play();
    return player;
}
