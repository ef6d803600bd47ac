#pragma once

#include "IconButton.h"

/// Has the page around the app print the learning state.
class PrintButton : public IconButton
{
    Q_OBJECT
    QML_ELEMENT

public:
    using IconButton::IconButton;

    /// Only a page can print, where the school wants it.
    static bool isAvailable();

protected:
    void onMouseClick() override;
};
