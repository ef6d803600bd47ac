#pragma once

#include "VirtualKeyboardBase.h"

/// Base of the small keyboards, whose keys stand in a grid that fills the keyboard.
class SimpleVirtualKeyboard : public VirtualKeyboardBase
{
    Q_OBJECT
    OBSERVABLE(int, columns, Columns, 3, updateLayout())
    /// The keys as they stand in the grid, row by row, by their numbers in the table; empty for the table's
    /// own order.
    OBSERVABLE(QList<int>, order, Order, {}, updateLayout())
    QML_ELEMENT
    QML_UNCREATABLE("A keyboard is a class of its own")

public:
    using VirtualKeyboardBase::VirtualKeyboardBase;

protected:
    virtual QList<KeyRecord> keyArray() const = 0;

    void createKeys() override;
    void placeKeys() override;
};
