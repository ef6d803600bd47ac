#pragma once

#include "DynamicTitleWindow.h"

/// A framed box without a title bar, for messages and forms.
class AlertPopUpContainer : public DynamicTitleWindow
{
    Q_OBJECT
    QML_ELEMENT

public:
    using DynamicTitleWindow::DynamicTitleWindow;
};
