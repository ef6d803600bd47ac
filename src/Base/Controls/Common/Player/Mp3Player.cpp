/*
 * Plays a recording on a display object of its own, which the shared controls reach through
 * display(). State changes of that object drive the rest: they set the play button, start or stop
 * the timer that moves the scrub bar, and lead to finished or failed. Without a source, play()
 * merely sends playWanted.
 */
#include "Mp3Player.h"

#include "Log4Flex.h"
#include "SmoothVideoDisplay.h"

using namespace Qt::StringLiterals;
using State = IVideoDisplay::State;

namespace {
constexpr int UpdateMilliseconds = 100;
/// Whoever pauses so shortly before the end, in seconds, begins anew.
constexpr double RewindBeforeEnd = 0.5;
} // namespace

Mp3Player::Mp3Player(QQuickItem *parent) : PlayerBase(parent), m_sound(std::make_unique<SmoothVideoDisplay>())
{
    m_sound->setVolume(volume() / 100);
    connect(m_sound.get(), &IVideoDisplay::stateChanged, this, &Mp3Player::onStateChange);
    m_timer.setInterval(UpdateMilliseconds);
    connect(&m_timer, &QTimer::timeout, this, &Mp3Player::showPosition);
}

Mp3Player::~Mp3Player() = default;

IVideoDisplay *Mp3Player::display() const
{
    return m_sound.get();
}

void Mp3Player::setSource(const QUrl &source)
{
    m_source = source;
    m_sound->setSource(source);
    showPosition();
    emit sourceChanged();
    if (autoPlay() && !source.isEmpty())
        play();
}

double Mp3Player::duration() const
{
    const double loaded = PlayerBase::duration();
    // The longer time counts: with 60 from the list, 20 loaded gives 60 and 65 loaded gives 65.
    // Comparing with NaN is false, so an unset m_duration gives way to the loaded time.
    return m_duration >= loaded || qIsNaN(loaded) ? m_duration : loaded;
}

void Mp3Player::setDuration(double duration)
{
    m_duration = duration;
    showPosition();
    emit durationChanged();
}

void Mp3Player::play()
{
    if (m_source.isEmpty())
        return emit playWanted();
    // After an error the source is set once more, so that pressing play again is a new attempt.
    if (m_sound->state() == State::PlaybackError)
        m_sound->setSource(m_source);
    m_sound->play();
}

void Mp3Player::pause()
{
    m_sound->pause();
}

void Mp3Player::togglePause()
{
    if (!playing())
        return play();
    pause();
    // Measured against the loaded duration, not the list's. A pause at 29.7 of 30 seconds goes
    // back to 0; with a NaN duration the comparison is false and the position stays.
    if (PlayerBase::duration() - position() < RewindBeforeEnd)
        rewind();
}

void Mp3Player::seek(double seconds)
{
    PlayerBase::seek(seconds);
    showPosition();
}

void Mp3Player::onStateChange()
{
    showPlaying();
    showPosition();
    if (playing())
        m_timer.start();
    else
        m_timer.stop();
    if (m_sound->state() == State::PlaybackError) {
        Log4Flex::error(u"The recording cannot be played: "_s + m_source.fileName());
        emit failed();
    } else if (m_sound->state() == State::Ended) {
        emit finished();
    }
}

void Mp3Player::partAdded(const SkinPartBase &part)
{
    PlayerBase::partAdded(part);
    onClick(part, prevButton, &Mp3Player::previous);
    onClick(part, nextButton, &Mp3Player::next);
}

void Mp3Player::leaveScreen()
{
    pause();
    PlayerBase::leaveScreen();
}

void Mp3Player::onScrub(bool dragged)
{
    if (dragged) {
        // Read before pause() changes the answer; it decides whether letting go of the thumb plays
        // on.
        m_wasPlayingBeforeSeeking = playing();
        pause();
    } else if (m_wasPlayingBeforeSeeking) {
        play();
    }
}

#include "moc_Mp3Player.cpp"
