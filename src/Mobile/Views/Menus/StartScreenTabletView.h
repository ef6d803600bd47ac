#pragma once

#include "StartScreenView.h"

/// The start screen on tablets.
class StartScreenTabletView : public StartScreenView
{
    Q_OBJECT
    QML_ELEMENT

public:
    using StartScreenView::StartScreenView;
};
