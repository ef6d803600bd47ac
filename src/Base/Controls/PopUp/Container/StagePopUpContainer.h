#pragma once

#include "FullscreenPopUpContainer.h"

/// Takes the whole stage for its element. The screen and the pop-ups below are not shown meanwhile.
class StagePopUpContainer : public FullscreenPopUpContainer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using FullscreenPopUpContainer::FullscreenPopUpContainer;

    void resize(const QSizeF &stage, const QSizeF &design) override;
};
