#pragma once

#include "VirtualKeyboardButton.h"

/// A key that looks as in the official examination.
class ExamKeyboardButton : public VirtualKeyboardButton
{
    Q_OBJECT
    QML_ELEMENT

public:
    using VirtualKeyboardButton::VirtualKeyboardButton;
};
