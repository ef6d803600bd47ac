#pragma once

#include "ScrubBar.h"
#include "TouchButton.h"

class IVideoDisplay;

/// What the players of films and of recordings share: play button, scrub bar, times and volume.
class PlayerBase : public SkinnedComponent
{
    Q_OBJECT
    /// From 0 to 100: the student's setting, which all players share.
    Q_PROPERTY(double volume READ volume WRITE setVolume NOTIFY volumeChanged)
    QML_ELEMENT
    QML_UNCREATABLE("A player plays films or recordings")

public:
    explicit PlayerBase(QQuickItem *parent = nullptr);

    double volume() const { return m_volume; }
    void setVolume(double volume);

    // In seconds; NaN while there is none.
    double position() const;
    virtual double duration() const;
    bool playing() const;

    virtual void togglePause() = 0;
    virtual void seek(double seconds);

signals:
    void volumeChanged();

protected:
    /// Null while the player has nothing that it may play on.
    virtual IVideoDisplay *display() const = 0;

    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;

    /// The student takes the thumb of the scrub bar, or lets it go.
    virtual void onScrub(bool dragged) = 0;
    /// The student has moved the thumb.
    virtual void onScrubChange() = 0;

    void showPosition();
    void showPlaying();

    SkinPart<TouchButton> playPauseButton{this, "playPauseButton", SkinPartBase::Required};
    SkinPart<ScrubBar> scrubBar{this, "scrubBar", SkinPartBase::Required};
    SkinPart<QQuickItem> currentTimeDisplay{this, "currentTimeDisplay", SkinPartBase::Required};
    SkinPart<QQuickItem> durationDisplay{this, "durationDisplay", SkinPartBase::Required};
    SkinPart<ScrubBar> volumeBar{this, "volumeBar"};

private:
    void followSetting();

    double m_volume;
};
