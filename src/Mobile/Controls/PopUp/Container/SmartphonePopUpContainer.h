#pragma once

#include "FullscreenPopUpContainer.h"

/// The window with a title bar on phones, where it fills the screen.
class SmartphonePopUpContainer : public FullscreenPopUpContainer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using FullscreenPopUpContainer::FullscreenPopUpContainer;
};
