/*
 * Connects buttons, sliders and time texts to whatever display() returns; while that is null,
 * times are NaN and nothing counts as playing. The volume goes round between player, slider and
 * the student's setting, and setVolume ends the circle when the value is already known. Subclasses
 * decide what scrubbing does, and call showPosition and showPlaying when something has changed.
 */
#include "PlayerBase.h"

#include "Accessors.h"
#include "IVideoDisplay.h"
#include "SettingContainer.h"
#include "WriteLabel.h"

PlayerBase::PlayerBase(QQuickItem *parent) : SkinnedComponent(parent), m_volume(settings().studentVolume()) {}

void PlayerBase::setVolume(double volume)
{
    if (volume < 0 || volume > 100 || volume == m_volume)
        return;
    // Stored before slider and setting are told, so that a change they report back finds an equal
    // value and stops above.
    m_volume = volume;
    if (volumeBar)
        volumeBar->setValue(volume);
    // The display counts from 0 to 1, so 40 becomes 0.4.
    if (display())
        display()->setVolume(volume / 100);
    emit volumeChanged();
    settings().setStudentVolume(volume);
}

void PlayerBase::followSetting()
{
    setVolume(settings().studentVolume());
}

double PlayerBase::position() const
{
    return display() ? display()->position() : qQNaN();
}

double PlayerBase::duration() const
{
    return display() ? display()->duration() : qQNaN();
}

bool PlayerBase::playing() const
{
    return display() && display()->isPlaying();
}

void PlayerBase::seek(double seconds)
{
    if (display())
        display()->seek(seconds);
}

void PlayerBase::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    onClick(part, playPauseButton, &PlayerBase::togglePause);
    if (part == scrubBar) {
        scrubBar->setStepSize(0);
        scrubBar->setShowsTime(true);
        connect(scrubBar, &HSlider::draggedChanged, this, [this] { onScrub(scrubBar->isDragged()); });
        connect(scrubBar, &HSlider::change, this, &PlayerBase::onScrubChange);
    } else if (part == volumeBar) {
        volumeBar->setValue(m_volume);
        connect(volumeBar, &HSlider::change, this, [this] { setVolume(volumeBar->value()); });
    }
}

void PlayerBase::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&settings(), &SettingContainer::change, this, &PlayerBase::followSetting);
    // Catches up with a setting that changed before this subscription.
    followSetting();
    showPosition();
}

void PlayerBase::showPosition()
{
    if (!scrubBar)
        return;
    const double length = duration();
    // While the student drags, the thumb stays under the finger; texts and loaded range are still
    // brought up to date.
    if (!scrubBar->isDragged()) {
        scrubBar->setMaximumValue(qIsNaN(length) ? 0 : length);
        scrubBar->setValue(position());
    }
    // The loaded range ends with the bar: position 50 with 20 buffered in a film of 60 gives 60,
    // not 70.
    if (display())
        scrubBar->setLoadedRangeEnd(
            std::min(position() + display()->bufferLength(), scrubBar->maximumValue()));
    writeLabel(currentTimeDisplay, ScrubBar::timeText(position()));
    writeLabel(durationDisplay, ScrubBar::timeText(length));
}

void PlayerBase::showPlaying()
{
    if (playPauseButton)
        playPauseButton->setSelected(playing());
}

#include "moc_PlayerBase.cpp"
