#pragma once

#include "DynamicTitleWindow.h"

/// As high as the stage; on mobile devices it fills it.
class FullscreenPopUpContainer : public DynamicTitleWindow
{
    Q_OBJECT
    QML_ELEMENT

public:
    using DynamicTitleWindow::DynamicTitleWindow;

    void resize(const QSizeF &stage, const QSizeF &design) override;
};
