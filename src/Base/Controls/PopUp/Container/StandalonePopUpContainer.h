#pragma once

#include "DynamicTitleWindow.h"

/// Shows nothing but its element, which draws a frame of its own.
class StandalonePopUpContainer : public DynamicTitleWindow
{
    Q_OBJECT
    QML_ELEMENT

public:
    using DynamicTitleWindow::DynamicTitleWindow;
};
