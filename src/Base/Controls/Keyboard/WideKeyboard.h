#pragma once

#include "VirtualKeyboard.h"

/// The full keyboard with wider keys, and one that closes it.
class WideKeyboard : public VirtualKeyboard
{
    Q_OBJECT
    QML_ELEMENT

public:
    using VirtualKeyboard::VirtualKeyboard;

protected:
    QList<QList<KeyRecord>> keyArray() const override;
    double keyWidth() const override { return 55; }
};
