#pragma once

#include "FailsafeImage.h"
#include "VideoPlayer.h"

/// A player that stands in a screen. It can hand its film over to one that fills the stage, and takes it
/// back.
class EmbeddedVideoPlayer : public VideoPlayer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using VideoPlayer::VideoPlayer;

protected:
    QString currentSkinState() const override;
    void partAdded(const SkinPartBase &part) override;

    SkinPart<PushButton> fullscreenButton{this, "fullscreenButton", SkinPartBase::Required};
    /// Shown while there is no film.
    SkinPart<FailsafeImage> decoImage{this, "decoImage"};

private:
    void showFullScreen();
};
