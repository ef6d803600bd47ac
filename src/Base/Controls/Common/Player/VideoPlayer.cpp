/*
 * Plays films on the one display that the manager hands out. It belongs to the player whose
 * cntVideoDisplay is its output; for others display() is null. A new source leads to showVideo,
 * which takes the display, hides the picture and starts the film, or leaves that to enterScreen
 * while the player is off screen. From then on onStateChange handles loading, failure and unwanted
 * pauses, while onFrame moves the scrub bar, hides the controls and notices the end or a
 * standstill.
 */
#include "VideoPlayer.h"

#include "ElapsedClock.h"
#include "FrameClock.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "IVideoDisplay.h"
#include "Log4Flex.h"
#include "VideoDisplayManager.h"
#include "WriteLabel.h"

using namespace Qt::StringLiterals;
using State = IVideoDisplay::State;

namespace {

/// A film that stands still for so long, about half a minute, does not go on.
constexpr int MaximumFramesWithoutProgress = 1800;

QString loadingStatus(State state)
{
    switch (state) {
    case State::Uninitialized:
        return u"Video.Initialising"_s;
    case State::Loading:
        return u"Video.Connecting"_s;
    case State::Ready:
        return u"Video.AnalyzeMetaData"_s;
    case State::Buffering:
        return u"Video.Buffering"_s;
    default:
        return {};
    }
}

} // namespace

VideoPlayer::VideoPlayer(QQuickItem *parent) : PlayerBase(parent)
{
    setAcceptedMouseButtons(Qt::LeftButton);
    setAcceptHoverEvents(true);
    setActiveFocusOnTab(true);
}

IVideoDisplay *VideoPlayer::display() const
{
    IVideoDisplay *display = VideoDisplayManager::instance().videoDisplay();
    // Comparing the output keeps this player from pausing, seeking or emptying a film that another
    // one is showing.
    return display && cntVideoDisplay && display->output() == cntVideoDisplay ? display : nullptr;
}

void VideoPlayer::takeDisplay()
{
    IVideoDisplay *display = VideoDisplayManager::instance().videoDisplay();
    if (!display || !cntVideoDisplay)
        return;
    // Subscribed before the output changes, so that a state change set off by it is heard.
    subscribe(display, &IVideoDisplay::stateChanged, this, &VideoPlayer::onStateChange);
    display->setOutput(cntVideoDisplay);
    showPosition();
    showPlaying();
}

void VideoPlayer::setSource(const QUrl &source)
{
    // Setting the same source again does nothing. After stop() has emptied it, the same film loads
    // once more.
    if (m_source == source)
        return;
    m_source = source;
    if (!source.isEmpty()) {
        if (Log4Flex::isDebugLogEnabled)
            Log4Flex::debug(u"URL: "_s + source.toString(QUrl::RemoveUserInfo | QUrl::RemoveQuery));
        showVideo();
    }
    invalidateSkinState();
    emit sourceChanged();
}

void VideoPlayer::showVideo()
{
    if (m_source.isEmpty() || !m_isOnScreen)
        return;
    takeDisplay();
    IVideoDisplay *film = display();
    // Without a display or a container for it there is nothing to play on; the source stays set
    // for a later try.
    if (!film)
        return;
    // Else the last picture of another film shows until the first of this one is there.
    cntVideoDisplay->setOpacity(0);
    m_isPaused = false;
    film->setVolume(volume() / 100);
    film->setSource(m_source);
    film->play();
}

QSizeF VideoPlayer::videoSize() const
{
    return display() ? display()->videoSize() : QSizeF();
}

void VideoPlayer::togglePause()
{
    IVideoDisplay *film = display();
    // Another player may have had the display meanwhile.
    if (!film || film->source().isEmpty())
        return showVideo();
    if (film->isPlaying()) {
        pause();
    } else {
        m_isPaused = false;
        film->play();
    }
    registerAction();
    showPlaying();
}

void VideoPlayer::pause()
{
    // Set before the display pauses: onStateChange takes a Paused state without this flag for the
    // system's doing and plays on.
    m_isPaused = true;
    if (IVideoDisplay *film = display())
        film->pause();
}

void VideoPlayer::stop()
{
    // In full screen the film stays in the display, so that the player that lent it can take it
    // back.
    if (isFullScreen())
        return;
    if (IVideoDisplay *film = display())
        film->setSource({});
    setSource({});
    if (loadingContainer)
        loadingContainer->setVisible(false);
}

void VideoPlayer::close()
{
    stop();
    emit closed();
}

void VideoPlayer::fail()
{
    // Emptied here because stop() leaves the display alone in full screen. The empty source also
    // tells the embedded player, once it has the display back, that the film failed.
    if (display())
        display()->setSource({});
    showError(getText(u"Error.VideoNotFoundOrPlaybackError"_s));
    close();
}

// The skin and the screen

QString VideoPlayer::accessibleText() const
{
    return getText(u"Access.Video"_s);
}

QString VideoPlayer::currentSkinState() const
{
    return allowControlBar() && m_showsControlBar ? u"videoWithControlBar"_s : u"videoOnly"_s;
}

void VideoPlayer::partAdded(const SkinPartBase &part)
{
    PlayerBase::partAdded(part);
    if (part == loadingContainer)
        loadingContainer->setVisible(false);
    onClick(part, closeButton, &VideoPlayer::close);
}

void VideoPlayer::enterScreen()
{
    PlayerBase::enterScreen();
    m_isOnScreen = true;
    subscribe(&FrameClock::instance(), &FrameClock::frame, this, &VideoPlayer::onFrame);
    // A full-screen player finds the film already in the display and only becomes its output;
    // showVideo would load it anew.
    if (isFullScreen())
        takeDisplay();
    else
        showVideo();
}

void VideoPlayer::leaveScreen()
{
    // Comes while this player is still the output. After setOutput(nullptr) display() is null, and
    // the film could no longer be reached.
    stop();
    m_isOnScreen = false;
    if (IVideoDisplay *film = display()) {
        // Whoever lent it its film would have taken it back by now.
        film->setSource({});
        film->setOutput(nullptr);
    }
    PlayerBase::leaveScreen();
}

// The film

void VideoPlayer::onStateChange()
{
    IVideoDisplay *film = display();
    if (!film || !loadingContainer)
        return;
    const State state = film->state();
    // It may tell of its failure in the middle of a call.
    if (state == State::PlaybackError)
        return FrameClock::instance().callLater(this, [this] {
            // Asked again, because by now the display may belong to another player or have got
            // another film.
            if (display() && display()->state() == State::PlaybackError)
                fail();
        });
    // Counts as use in isInUse(), which keeps the control bar up until the state changes.
    m_isBuffering = state == State::Buffering;
    if (m_isBuffering)
        registerAction();
    if (state == State::Buffering || state == State::Ready)
        loadingContainer->setVisible(true);
    else if (state == State::Playing || state == State::Paused)
        loadingContainer->setVisible(false);
    // Playing clears the text, as loadingStatus has none for it; a pause leaves the text as it
    // was.
    if (state != State::Paused) {
        const QString key = loadingStatus(state);
        writeLabel(loadingStatusDisplay, key.isEmpty() ? QString() : getText(key));
    }
    showPlaying();
    // The system pauses films for reasons of its own.
    if (state == State::Paused && !m_isPaused)
        film->play();
}

void VideoPlayer::onFrame()
{
    showPosition();
    // Use holds the bar without renewing m_lastAction. If the keyboard focus leaves after a long
    // stay, the bar can go in the very next frame.
    if (m_showsControlBar && !isInUse() && ElapsedClock::now() - m_lastAction > AUTO_HIDE_DELAY)
        showControlBar(false);
    if (hasEnded()) {
        emit ended();
        if (closesAtEnd())
            close();
    } else if (playing() && position() > 0) {
        // A film that is paused or still at 0 does not get here, so it is not counted as stuck and
        // its picture stays as it is.
        checkProgress();
    }
}

bool VideoPlayer::hasEnded() const
{
    // Films often end before or after the time that they name.
    return display() && display()->state() == State::Ended && !scrubBar->isDragged();
}

void VideoPlayer::checkProgress()
{
    // The opacity also marks a film that has not begun: showVideo sets 0 and the first progress
    // sets 1, so started is sent once for each such start.
    if (cntVideoDisplay->opacity() < 1) {
        cntVideoDisplay->setOpacity(1);
        emit started();
    }
    // Compared before m_lastPosition is overwritten. One new position sets the count back to 0; at
    // 60 frames a second, 1800 frames without one take 30 seconds.
    const bool hasMoved = position() != m_lastPosition;
    m_lastPosition = position();
    m_framesWithoutProgress = hasMoved ? 0 : m_framesWithoutProgress + 1;
    if (m_framesWithoutProgress > MaximumFramesWithoutProgress) {
        // Set back before failing, so that the next film gets the full count.
        m_framesWithoutProgress = 0;
        fail();
    }
}

// The controls

bool VideoPlayer::isInUse() const
{
    return m_isBuffering || scrubBar->isDragged() || hasKeyboardFocus() || scrubBar->hasKeyboardFocus() ||
           playPauseButton->hasKeyboardFocus();
}

void VideoPlayer::showControlBar(bool shows)
{
    if (m_showsControlBar == shows)
        return;
    m_showsControlBar = shows;
    invalidateSkinState();
}

void VideoPlayer::registerAction()
{
    m_lastAction = ElapsedClock::now();
    showControlBar(true);
}

void VideoPlayer::onScrub(bool dragged)
{
    // Runs when the thumb is taken and when it is let go. Only letting go seeks, to the value the
    // thumb has then.
    registerAction();
    if (!dragged)
        seek(scrubBar->value());
}

void VideoPlayer::onScrubChange()
{
    // The film follows the thumb once it is let go.
    if (scrubBar->isDragged())
        return;
    registerAction();
    seek(scrubBar->value());
}

void VideoPlayer::mousePressEvent(QMouseEvent *event)
{
    PlayerBase::mousePressEvent(event);
    // An accepted press does not go on to the items beneath the player.
    event->accept();
    registerAction();
}

void VideoPlayer::keyPressEvent(QKeyEvent *event)
{
    // Other keys, and the space bar while no control bar is allowed, go on to the parent item.
    if (event->key() == Qt::Key_Space && allowControlBar())
        togglePause();
    else
        event->ignore();
}

void VideoPlayer::focusInEvent(QFocusEvent *event)
{
    PlayerBase::focusInEvent(event);
    registerAction();
}

void VideoPlayer::hoverEnterEvent(QHoverEvent *)
{
    registerAction();
}

void VideoPlayer::hoverMoveEvent(QHoverEvent *event)
{
    // It also comes when something else has moved below a pointer that rests.
    if (event->position() != event->oldPosF())
        registerAction();
}

void VideoPlayer::hoverLeaveEvent(QHoverEvent *)
{
    // Hides the bar at once, without the delay and even while isInUse() holds; the next action
    // brings it back.
    showControlBar(false);
}

#include "moc_VideoPlayer.cpp"
