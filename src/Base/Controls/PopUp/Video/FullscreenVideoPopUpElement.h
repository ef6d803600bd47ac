#pragma once

#include "VideoPopUpElement.h"

/// Shows the film that plays in a screen on the whole stage. It goes on when the pop-up closes.
class FullscreenVideoPopUpElement : public VideoPopUpElement
{
    Q_OBJECT
    QML_ELEMENT

public:
    using VideoPopUpElement::VideoPopUpElement;

    bool isStageElement() const override { return true; }

protected:
    void setUpPlayer() override { videoPlayer->setIsFullScreen(true); }
};
