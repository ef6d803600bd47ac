#pragma once

#include "IconButton.h"

/// A command among settings, or one that stands in the place of a question's answers.
class SettingButton : public IconButton
{
    Q_OBJECT
    QML_ELEMENT

public:
    using IconButton::IconButton;
};
