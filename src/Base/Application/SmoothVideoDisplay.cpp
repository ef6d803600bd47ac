#include "SmoothVideoDisplay.h"

#include "FileUtil.h"
#include "WebAddress.h"

#include <QAudioOutput>
#include <QDir>
#include <QMediaPlayer>
#include <QVideoFrame>
#include <QVideoSink>

namespace {

/// The addresses come from outside. What is no file of the app may be a pipe, on which the framework waits
/// for ever.
bool isAllowed(const QUrl &address)
{
    const QString path = QDir::cleanPath(address.toLocalFile());
    const auto isIn = [&path](const QString &folder) {
        return path.startsWith(QDir::cleanPath(folder) + u'/');
    };
    return address.isEmpty() || WebAddress::isWeb(address) || isIn(FileUtil::applicationStorageDirectory()) ||
           isIn(FileUtil::applicationDirectory());
}

} // namespace

SmoothVideoDisplay::~SmoothVideoDisplay()
{
    // It would tell of its end.
    if (m_player)
        m_player->disconnect(this);
}

void SmoothVideoDisplay::createPlayer()
{
    m_player = new QMediaPlayer(this);
    m_player->setAudioOutput(new QAudioOutput(m_player));
    m_player->audioOutput()->setVolume(float(m_volume));
    // It keeps its sink: a film that gets another one stands still.
    m_player->setVideoSink(new QVideoSink(m_player));
    connect(m_player->videoSink(), &QVideoSink::videoFrameChanged, this, &SmoothVideoDisplay::showPicture);
    connect(m_player, &QMediaPlayer::mediaStatusChanged, this, &SmoothVideoDisplay::updateState);
    connect(m_player, &QMediaPlayer::playbackStateChanged, this, &SmoothVideoDisplay::updateState);
    connect(m_player, &QMediaPlayer::errorChanged, this, &SmoothVideoDisplay::updateState);
}

/// The framework stops the film when it comes to tell of its end. A busy app hears of that late, and the film
/// may have left its end by then.
bool SmoothVideoDisplay::goOnAfterJump()
{
    constexpr int NearEnd = 1000; // milliseconds
    const qint64 position = m_player->position();
    if (m_player->mediaStatus() != QMediaPlayer::EndOfMedia || position > m_player->duration() - NearEnd ||
        !std::exchange(m_hasJumped, false))
        return false;
    // It would begin anew, unless it moves.
    m_player->setPosition(position + 1);
    m_isPaused ? m_player->pause() : m_player->play();
    return true;
}

void SmoothVideoDisplay::updateState()
{
    if (goOnAfterJump())
        return;
    const auto current = [this] {
        if (m_isRefused || m_player->error() != QMediaPlayer::NoError)
            return State::PlaybackError;
        switch (m_player->mediaStatus()) {
        case QMediaPlayer::NoMedia:
            return State::Uninitialized;
        case QMediaPlayer::LoadingMedia:
            return State::Loading;
        case QMediaPlayer::EndOfMedia:
            return State::Ended;
        case QMediaPlayer::InvalidMedia:
            return State::PlaybackError;
        case QMediaPlayer::StalledMedia:
        case QMediaPlayer::BufferingMedia:
            return isPlaying() ? State::Buffering : State::Paused;
        case QMediaPlayer::LoadedMedia:
        case QMediaPlayer::BufferedMedia:
            break;
        }
        switch (m_player->playbackState()) {
        case QMediaPlayer::PlayingState:
            return State::Playing;
        case QMediaPlayer::PausedState:
            return State::Paused;
        case QMediaPlayer::StoppedState:
            break;
        }
        return State::Ready;
    };
    const State state = current();
    if (m_state == state)
        return;
    m_state = state;
    if (state == State::Ended && m_autoRewind)
        m_player->setPosition(0);
    emit stateChanged();
}

void SmoothVideoDisplay::setOutput(QObject *output)
{
    if (m_output == output)
        return;
    m_output = output;
    // One that is paused sends no other picture.
    if (m_player)
        showPicture(m_player->videoSink()->videoFrame());
}

void SmoothVideoDisplay::showPicture(const QVideoFrame &picture)
{
    if (m_output)
        m_output->property("videoSink").value<QVideoSink *>()->setVideoFrame(picture);
}

void SmoothVideoDisplay::setSource(const QUrl &address)
{
    if (!m_player && address.isEmpty())
        return;
    if (!m_player)
        createPlayer();
    m_isRefused = false;
    // It would not load the same address once more.
    m_player->setSource({});
    if (isAllowed(address))
        return m_player->setSource(address);
    updateState();
    m_isRefused = true;
    updateState();
}

QUrl SmoothVideoDisplay::source() const
{
    return m_player ? m_player->source() : QUrl();
}

bool SmoothVideoDisplay::isPlaying() const
{
    // After an error it may go on saying that it plays.
    return m_player && m_player->error() == QMediaPlayer::NoError &&
           m_player->playbackState() == QMediaPlayer::PlayingState;
}

void SmoothVideoDisplay::play()
{
    m_isPaused = false;
    if (m_player)
        m_player->play();
}

void SmoothVideoDisplay::pause()
{
    m_isPaused = true;
    if (m_player)
        m_player->pause();
}

void SmoothVideoDisplay::seek(double seconds)
{
    if (!m_player || !m_player->isSeekable())
        return;
    m_hasJumped = true;
    m_player->setPosition(qint64(seconds * 1000));
}

double SmoothVideoDisplay::position() const
{
    return m_player ? double(m_player->position()) / 1000 : 0;
}

double SmoothVideoDisplay::duration() const
{
    return m_player && m_player->duration() > 0 ? double(m_player->duration()) / 1000 : qQNaN();
}

QSizeF SmoothVideoDisplay::videoSize() const
{
    return m_player ? m_player->videoSink()->videoSize() : QSize();
}

double SmoothVideoDisplay::bufferLength() const
{
    return m_player ? double(m_player->bufferProgress()) * m_bufferTime : 0;
}

void SmoothVideoDisplay::setVolume(double volume)
{
    m_volume = volume;
    if (m_player)
        m_player->audioOutput()->setVolume(float(volume));
}

#include "moc_SmoothVideoDisplay.cpp"
